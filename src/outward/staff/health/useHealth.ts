/*
 * Holds the state of a form for marking injuries on a stickman: the stored injuries of a child and
 * day, and one new injury that is being entered. A tap gives the new injury its point, the inputs
 * add type and remark, and `handleSaveRecord` sends it, clears the form and loads the stored ones
 * again. The adding mode switches between entering a new injury and viewing a stored one. The
 * props give the first values only; later changes are told to the caller through its callbacks.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { KitConstants } from '../../../core/constants/kit';
import { DATE_TIME_FORMAT, STICKMAN_MARGIN } from '../../constants';
import { now } from '../../../core/dates';
import { useMounted } from '../../../kit/base/useMounted';
import { useOnce } from '../../../kit/base/useOnce';
import { useScreenEvents } from '../../../kit/lists/useScreenEvents';
import type { CheckboxChoice } from '../parts/ChoiceGrid';
import type { HealthProps } from './Health';
import { getInjuryInfo, pointOf, type InjuryInfo, type InjuryPoint } from './HealthUtils';

interface NewInjury {
  /**
   * Missing until the stickman is tapped; without it there is no marker and nothing to save.
   */
  point?: InjuryPoint;
  type?: CheckboxChoice;
  remark: string;
}

const nothing: NewInjury = { remark: '' };

export function useHealth(props: HealthProps) {
  const { childId, date } = props;
  // The window's width less the margin on both sides, the measure that `pointOf` gets with a tap.
  const side = useWindowDimensions().width - 2 * STICKMAN_MARGIN;
  const mounted = useMounted();

  // Callers start with empty records, too, which say nothing.
  const marked = props.markedInjury?.left && props.markedInjury.top ? props.markedInjury : undefined;
  // Starts in adding mode if the caller asks for it or brings a marked point; the save button
  // needs the point.
  const [isAddingMode, setAddingMode] = useState(!!props.isAddingMode || !!marked);
  const [showSaveBtn, setShowSaveBtn] = useState(!!marked);
  const [injury, setInjury] = useState<NewInjury>({
    point: marked,
    type: props.selectedInjuryType?.item && props.selectedInjuryType,
    remark: props.healthRemarks ?? '',
  });
  const [errorAlert, setErrorAlert] = useState(false);
  const [remarkError, setRemarkError] = useState(false);
  // Points into `stored`, not into the markers; -1 stands for no match.
  const [currentInjuryIndex, setCurrentInjuryIndex] = useState(0);

  // The health data is not waited for, so both requests can run side by side. `await` takes a
  // school ID that is a plain value, a promise or the result of a function.
  const fetchPageData = async () => {
    void props.getHealthData({ childId, date });
    const { schoolId } = props;
    props.fetchInjuryTypes({ fkSchool: await (typeof schoolId === 'function' ? schoolId() : schoolId) });
  };
  const fetchNow = useEffectEvent(() => void fetchPageData());
  useEffect(() => fetchNow(), []);
  useScreenEvents({ focus: () => void fetchPageData() });

  // Records without both coordinates have no place on the stickman and are left out. Indexes count
  // after this filter.
  const stored = (props.health?.data ?? []).filter(({ pointX, pointY }) => pointX && pointY);
  const typeName = injury.type?.item.name ?? '';

  // The stored injuries come first and the new one, if it has a point, last. `newInjury` is what
  // tells it apart when saving.
  const getNewInjuryDataList = (): InjuryInfo[] => [
    ...stored.map(getInjuryInfo),
    ...(injury.point
      ? [
          {
            point: injury.point,
            injuryType: typeName,
            remarks: injury.remark,
            reportedAt: now().format(DATE_TIME_FORMAT.YYYY_MM_DD_HH_mm_ss),
            reportedBy: props.userDetails.me?.ID,
            injuryTypeId: injury.type?.item.id,
            newInjury: true as const,
          },
        ]
      : []),
  ];

  // Leaves `remarkError` and the index alone; `clearHealthInfo` resets those itself.
  const startAfresh = () => {
    setAddingMode(false);
    setInjury(nothing);
    setErrorAlert(false);
  };

  const [handleSaveRecord, isSaving] = useOnce(async (type: 'check_in' | 'check_out') => {
    // Both checks run before the return, so a missing type and a missing remark show together.
    if (!typeName) setErrorAlert(true);
    if (!injury.remark) setRemarkError(true);
    if (!injury.point || !typeName || !injury.remark) return;
    // Stored injuries are dropped here; only the new one is sent.
    const healthCheckDtos = getNewInjuryDataList()
      .filter(({ newInjury }) => newInjury)
      .map(({ injuryTypeId, point, remarks }) => ({ healthCheckType: injuryTypeId, point, remarks }));
    try {
      await props.updateInjury({ childId, type, healthCheckDtos });
    } catch {
      return; // The caller tells of it; the entries stay, to be sent again.
    }
    // Another child's form may stand here by now.
    if (!mounted.current) return;
    startAfresh();
    setShowSaveBtn(false);
    props.handleClose?.();
    // Brings the injury just saved back as a stored one, since the form no longer holds it.
    void props.getHealthData({ childId, date });
  });

  // `markers` includes the new injury while `currentInjury` is looked up among the stored ones,
  // and is undefined when the index finds none.
  return {
    side,
    isAddingMode,
    canSave: isAddingMode && !isSaving,
    hasButtons: showSaveBtn || !!props.checkIn || !!props.isChildAttendance,
    injury,
    errorAlert,
    remarkError,
    markers: getNewInjuryDataList(),
    currentInjury: stored[currentInjuryIndex],

    // Also leads back from viewing a stored injury to adding. A second tap moves the point and
    // keeps type and remark.
    onClickStickman(x: number, y: number) {
      const point = pointOf(x, y, side);
      setInjury({ ...injury, point });
      setAddingMode(true);
      setShowSaveBtn(true);
      props.onStickmanSelectCB?.({ newInjuryPositionX: point.left, newInjuryPositionY: point.top });
    },

    // Finds the stored injury by its time, a missing time counting as ''. A match at index 2 shows
    // that injury and hides the save button; no match gives -1 and returns to adding.
    handleChangeInjuryType(reportedAt: string) {
      const index = stored.findIndex(({ time }) => (time ?? '') === reportedAt);
      setCurrentInjuryIndex(index);
      setAddingMode(index < 0);
      setShowSaveBtn(index < 0);
    },

    handleDropdownChange(type: CheckboxChoice) {
      setInjury({ ...injury, type });
      setErrorAlert(false);
      props.onInjuryTypeChangeCB?.(type);
    },

    handleChangeText(remark: string) {
      setInjury({ ...injury, remark });
      setRemarkError(!remark.trim());
      props.onRemarksChangeCB?.(remark, 'health');
    },

    // Both save the same injury and differ only in the type that is sent with it.
    approve: () => void handleSaveRecord(KitConstants.CHECK_IN),
    decline: () => void handleSaveRecord(KitConstants.CHECK_OUT),

    // Drops what was entered without sending it, then lets the caller close the form.
    clearHealthInfo() {
      startAfresh();
      setRemarkError(false);
      setCurrentInjuryIndex(0);
      props.handleClose?.();
    },
  };
}
