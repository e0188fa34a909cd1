/*
 * Edits the teachers on duty at a late pickup along with the remarks, and hands everything to
 * saveAction in one object. A teacher can be chosen in two ways: tapping a suggestion sets
 * selectedOption and tells the host, while the plus beside it adds the teacher to selectedItems,
 * the editable rows below. Either is enough to enable saving, and both are sent.
 * confirmedLatePickup seeds the remarks and the rows at the first render only, so a record that
 * arrives later isn't taken up.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import type { Translate } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { CustomKeyboard } from '../../../kit/forms/CustomKeyboard';
import { Icon } from '../../../kit/Icon';
import { plainInput } from '../../../kit/styleSets';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';
import { AutoCompletion } from '../parts/AutoCompletion';
import { RemarkField } from '../parts/RemarkField';
import { Reminder } from '../parts/Reminder';
import { staffOf, withStaff, type ConfirmedLatePickup, type StaffOption } from './staffOnDuty';
import { useSave } from '../parts/useSave';

export interface LatePickUpSave {
  /**
   * Names can be retyped in the rows, so an entry's name need not match the option it was added
   * from; its other fields are kept.
   */
  selectedItems: StaffOption[];
  remarks: string;
  /** The last one chosen by tapping its row; empty when none was. */
  selectedOption: StaffOption;
}

export interface EditableStaffListProps {
  options: StaffOption[] | null;
  /**
   * A number or its text, since it is read as a decimal integer before findAllStaff gets it.
   */
  centerId?: number | string;
  findAllStaff: (of: { center: number }) => unknown;
  confirmedLatePickup?: ConfirmedLatePickup | null;
  saveAction: (save: LatePickUpSave) => unknown;
  handleCancel?: () => void;
  handleChange?: (option: StaffOption) => void;
  /**
   * Told of an entry when its row is deleted, not when its name is edited.
   */
  handleDeletion?: (entry: StaffOption) => void;
  translate: Translate;
  saveBtnText?: string;
  cancelBtnText?: string;
  /**
   * The colour of fields at rest; tintColor marks the one that has the focus and colours the add
   * and delete icons.
   */
  baseColor?: string;
  tintColor?: string;
}

/** The teachers on duty, and what there is to say about it. */
export function EditableStaffList({
  translate: t,
  baseColor = baseStyles.lightGrey,
  tintColor = baseStyles.grayishBlue,
  ...props
}: EditableStaffListProps) {
  const [remarks, setRemarks] = useState(props.confirmedLatePickup?.remarks ?? '');
  // An empty object stands for nothing tapped yet, because the saved object has to hold one in any
  // case; canSave tells the two apart by counting keys.
  const [selectedOption, setSelectedOption] = useState<StaffOption>({});
  const [selectedItems, setSelectedItems] = useState(() => staffOf(props.confirmedLatePickup));
  // Either the suggestion field or the index of a teacher's row, so no more than one field is
  // highlighted at a time. Undefined means that none has the focus.
  const [focus, setFocus] = useState<'dropDownFocus' | number>();
  const [save, isSaving] = useSave(props.saveAction);

  // An effect event reads the latest props without being a dependency. The effect can thus keep
  // its empty list and ask when the component mounts; a later change of centerId sends no new
  // request.
  const findStaff = useEffectEvent(
    () => void props.findAllStaff({ center: parseInt(String(props.centerId), 10) }),
  );
  useEffect(() => findStaff(), []);

  // An option without a name or a value is ignored: the earlier choice stays, and the host isn't
  // told.
  const choose = (option: StaffOption) => {
    if (!option.name || !option.value) return;
    setSelectedOption(option);
    props.handleChange?.(option);
  };
  // One row in the list or one tapped suggestion will do. Deleting all the rows therefore leaves
  // saving possible if a suggestion was tapped before, as nothing here empties selectedOption
  // again.
  const canSave = selectedItems.length > 0 || Object.keys(selectedOption).length > 0;

  // Each suggestion has two separate touches, so the plus can add a teacher without making that
  // row the selected option. The teacher rows are keyed by position because typing replaces the
  // entry object; a key that changed with the name would mount the input anew and lose the focus
  // at each letter.
  return (
    <CustomKeyboard isScrollView keyboardStyle={styles.keyboard} contentContainerStyle={styles.content}>
      <AutoCompletion
        options={props.options}
        label={t('common.selectTeacherOnDuty')}
        placeholder={t('common.selectTeacher')}
        lineWidth={2}
        baseColor={baseColor}
        tintColor={tintColor}
        selectedValue={selectedOption.name}
        handleChange={choose}
        onFocusOrBlur={(field, hasFocus) => setFocus(hasFocus ? field : undefined)}
        renderAccessory={() => (
          <Icon
            set="material"
            name="person-add"
            size={24}
            color={focus === 'dropDownFocus' ? tintColor : baseColor}
          />
        )}
        renderItem={(_at, select, option, style, close) => (
          <View style={[style, styles.option]}>
            <Touch style={styles.optionName} onPress={select}>
              <StyledText style={styles.text}>{option.name ?? ''}</StyledText>
            </Touch>
            <Touch
              label={`Add ${option.name ?? ''}`}
              onPress={() => {
                // The new list comes from withStaff, and handleChange isn't called for it. close
                // is called by hand, because this press doesn't go through select.
                setSelectedItems(withStaff(selectedItems, option));
                close();
              }}
            >
              <Icon set="material" name="add-circle-outline" size={24} color={tintColor} />
            </Touch>
          </View>
        )}
      />
      {selectedItems.map((entry, at) => (
        <View key={at} style={[styles.teacher, { borderColor: focus === at ? tintColor : baseColor }]}>
          <TextInput
            allowFontScaling={false}
            aria-label={`Teacher ${at + 1}`}
            value={entry.name ?? ''}
            onChangeText={name =>
              setSelectedItems(selectedItems.map((item, place) => (place === at ? { ...item, name } : item)))
            }
            onFocus={() => setFocus(at)}
            onBlur={() => setFocus(undefined)}
            style={plainInput}
          />
          <Touch
            label={`Delete ${entry.name ?? ''}`}
            onPress={() => {
              // Compares objects and not names, so of two separate entries with the same name only
              // the one in this row goes.
              setSelectedItems(selectedItems.filter(item => item !== entry));
              // Gets the entry as last edited, with a retyped name if there is one.
              props.handleDeletion?.(entry);
            }}
          >
            <Icon set="material" name="delete" size={24} color={tintColor} />
          </Touch>
        </View>
      ))}
      {!remarks.trim() && <Reminder text={t('common.remarksRequiredForLatePickUp')} />}
      <RemarkField
        label={t('common.remarks')}
        value={remarks}
        onChangeText={setRemarks}
        baseColor={baseColor}
        tintColor={tintColor}
      />
      <View style={styles.buttons}>
        <View style={styles.half}>
          <CommonButton
            type="secondary"
            name={props.cancelBtnText ?? 'Cancel'}
            customColor={baseStyles.checkInOutBtnColor}
            handleClick={() => props.handleCancel?.()}
          />
        </View>
        <View style={styles.half}>
          <CommonButton
            type="primary"
            name={props.saveBtnText ?? 'Save'}
            customColor={baseStyles.checkInOutBtnColor}
            disabled={!canSave || isSaving}
            handleClick={() => void save({ selectedItems, remarks, selectedOption })}
          />
        </View>
      </View>
    </CustomKeyboard>
  );
}

/**
 * half gives both buttons the same width, whatever the length of their names. optionName takes the
 * room that the plus leaves, so nearly the whole row can be tapped to select.
 */
const styles = StyleSheet.create({
  keyboard: { flexShrink: 1 },
  content: { gap: 12, padding: 16 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  optionName: { flex: 1, minHeight: 44, justifyContent: 'center' },
  text: {
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.titleFontSize,
    color: baseStyles.titleColor,
  },
  teacher: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 6,
  },
  buttons: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
