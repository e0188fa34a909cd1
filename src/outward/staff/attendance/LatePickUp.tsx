/*
 * Draws a tall sheet with the child's card on top and the staff list to edit below it. The data
 * comes in from the caller: the card gets names, pictures and the time, while the list gets the
 * options, the confirmed record and the callbacks to load and save. Nothing is kept in state here.
 * The back action, the arrow and the list's cancel share one way out, handleClose; saving goes to
 * handleSubmit, and the caller then decides whether isVisible changes.
 */
import { Sheet } from '../../../kit/base/Sheet';
import type { Translate } from '../../../i18n/t';
import { photoOf, type Pictured } from '../photoOf';
import { baseStyles } from '../../../kit/theme';
import { getFullName } from '../../Utils';
import { EditableStaffList, type LatePickUpSave } from './EditableStaffList';
import type { ConfirmedLatePickup, StaffOption } from './staffOnDuty';
import { SwipeableCard } from '../parts/SwipeableCard';
import type { Named, TemperatureChild } from '../types';

/**
 * Relations, their data and each user may be null or absent, so reads go through optional
 * chaining.
 */
export interface LatePickUpChild extends Named, Pictured, Pick<TemperatureChild, 'childClassAt'> {
  childRelations?: {
    data?: { isGuardian?: boolean; user?: (Named & Pictured) | null }[] | null;
  } | null;
}

export interface LatePickUpProps {
  isVisible: boolean;
  childData?: LatePickUpChild | null;
  checkInOutTime?: string;
  confirmedLatePickup?: ConfirmedLatePickup | null;
  /**
   * Null is allowed as well as an empty list, and is handed on to the staff list as it is.
   */
  options: StaffOption[] | null;
  centerId?: number | string;
  findAllStaff: (of: { center: number }) => unknown;
  handleSubmit: (save: LatePickUpSave) => unknown;
  handleClose: () => void;
  translate: Translate;
  handleEdit?: () => void;
}

/** A child that was picked up late: who was on duty, and why. What isn't saved goes when it closes. */
export function LatePickUp({ childData, translate, handleClose, ...props }: LatePickUpProps) {
  // The first relation flagged as guardian wins, even if its user is null; a later guardian is not
  // tried. With no match the card gets undefined names and no picture.
  const guardian = childData?.childRelations?.data?.find(({ isGuardian }) => isGuardian)?.user;
  // Wrapped so that whatever arguments the sheet or list passes don't reach handleClose.
  const close = () => handleClose();
  return (
    <Sheet
      visible={props.isVisible}
      isTall
      ownScroll
      label={translate('common.latePickUpCamel')}
      backdropColor={baseStyles.overlayColor}
      onBack={close}
      onArrow={close}
    >
      <SwipeableCard
        hideEditView
        handleEdit={props.handleEdit}
        childFirstName={childData?.firstname}
        childLastName={childData?.lastname}
        childImageKey={photoOf(childData)}
        className={childData?.childClassAt?.class?.label ?? ''}
        checkInOutTime={props.checkInOutTime}
        guardianName={getFullName(guardian?.firstname, guardian?.lastname)}
        guardianImageKey={guardian?.imageKeyPresignedURL}
      />
      <EditableStaffList
        translate={translate}
        options={props.options}
        centerId={props.centerId}
        findAllStaff={props.findAllStaff}
        confirmedLatePickup={props.confirmedLatePickup}
        saveAction={props.handleSubmit}
        handleCancel={close}
        saveBtnText={translate('common.save')}
      />
    </Sheet>
  );
}
