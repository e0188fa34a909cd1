/*
 * Lets the parent tick the children to check in or out and hands their IDs to the caller. The
 * choice lives in this component until the button sends it; the caller makes the request and
 * closes the sheet. Children for whom the step is already done stay in the list but can't be
 * ticked.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { AppConstants } from '../../../core/constants/app';
import { getFileUrl } from '../../../core/files';
import { joinNames } from '../../../core/text';
import { t } from '../../../i18n/t';
import { Sheet } from '../../../kit/base/Sheet';
import { Touch } from '../../../kit/base/Touch';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { Icon } from '../../../kit/Icon';
import { AvatarNavigator } from '../../../kit/pictures/AvatarNavigator';
import { StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { type ChildByParent, isCheckedIn, isCheckOutPending } from '../childByParent';

const { grey } = baseStylesV2.baseColor.neutral;

interface ChildListModalProps {
  data: ChildByParent[];
  /** True for a check-in. */
  checkInOutStatus: boolean;
  /**
   * Blocks the button while a request runs, so that a second tap doesn't send the same children
   * again.
   */
  isRequesting: boolean;
  /**
   * Gets the IDs in the order of ticking, and at least one, as the button is off for an empty
   * choice.
   */
  doCheckinCheckout: (childIDs: number[]) => void;
  closeModal: () => void;
}

/** Which of the children at this centre are to be checked in or out. */
export function ChildListModal({ data, checkInOutStatus, ...props }: ChildListModalProps) {
  const [childIDs, setChildIDs] = useState<number[]>([]);
  // Works on the latest list, so quick taps don't overwrite one another. From [3, 5] a tap on 3
  // gives [5], and another gives [5, 3].
  const toggle = (id: number) =>
    setChildIDs(ids => (ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id]));
  // The two sides differ: a check-in counts as done once it is verified and no later verified
  // check-out follows, a check-out while one is pending. A child whose check-in is still pending
  // can therefore be ticked for another.
  const isDone = checkInOutStatus ? isCheckedIn : isCheckOutPending;

  // Ticking leaves `data` as it is, so `extraData` has to tell the list to draw its rows again;
  // without it the ticks could stay out of date.
  return (
    <Sheet
      visible
      isTall
      ownScroll
      title={t('common.selectGuardianText')}
      onArrow={props.closeModal}
      onBack={props.closeModal}
      footer={
        <CommonButton
          type="primary"
          textBold
          name={checkInOutStatus ? AppConstants.SIGN_IN : AppConstants.SIGN_OUT}
          disabled={!childIDs.length || props.isRequesting}
          handleClick={() => props.doCheckinCheckout(childIDs)}
        />
      }
    >
      <FlatList
        data={data}
        extraData={childIDs}
        keyExtractor={({ ID }) => String(ID)}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => (
          <ChildRow
            child={item}
            isChosen={childIDs.includes(item.ID)}
            isDisabled={isDone(item)}
            onPress={() => toggle(item.ID)}
          />
        )}
      />
    </Sheet>
  );
}

interface ChildRowProps {
  child: ChildByParent;
  isChosen: boolean;
  isDisabled: boolean;
  onPress: () => void;
}

/**
 * The whole row is one checkbox, named after the child for screen readers. The icon at its end
 * merely shows the state.
 */
function ChildRow({ child, isChosen, isDisabled, onPress }: ChildRowProps) {
  const { imageKey, imageKeyPresignedURL, childClassAt, birthCertificate } = child;
  const name = joinNames(child.firstname, child.lastname);
  // Later styles win, so `chosen` must follow `row` to replace its padding and border.
  return (
    <Touch
      role="checkbox"
      label={name}
      aria-checked={isChosen}
      disabled={isDisabled}
      onPress={onPress}
      style={[styles.row, isChosen && styles.chosen, isDisabled && styles.disabled]}
    >
      <AvatarNavigator
        image_url={getFileUrl(imageKey, imageKeyPresignedURL)}
        avathar_text={name}
        useFirstLetter
        customFontSize={20}
      />
      <View style={styles.words}>
        <StyledTextV2 h4>{name}</StyledTextV2>
        <StyledTextV2 h8>{childClassAt?.class?.label}</StyledTextV2>
        <StyledTextV2 h8>{birthCertificate}</StyledTextV2>
      </View>
      <Icon
        set="material"
        name={isChosen ? 'check-circle' : 'radio-button-unchecked'}
        size={22}
        color={isChosen ? baseStyles.darkBlue : grey}
      />
    </Touch>
  );
}

const styles = StyleSheet.create({
  list: { padding: 20, paddingTop: 5, gap: 15 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    minHeight: 90,
    // With the border as wide as 17 in all, so that choosing moves nothing.
    padding: 16,
    borderWidth: 1,
    borderColor: grey,
    borderRadius: 10,
  },
  chosen: { padding: 15, borderWidth: 2, borderColor: baseStyles.darkBlue },
  disabled: { opacity: baseStyles.disabledOpacity },
  words: { flex: 1, gap: 2 },
});
