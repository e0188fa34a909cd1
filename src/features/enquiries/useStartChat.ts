/*
 * Takes a category from the tap to its open chat. `start` either opens it at once or keeps it in
 * `asked`, and `isAsking` stays true until `proceed` or `cancel` clears that. Opening first gets a
 * channel URL and then navigates; without a URL the parent stays where she is.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { AppConstants } from '../../core/constants/app';
import type { ChildRelation } from '../../core/types';
import { useOnce } from '../../kit/base/useOnce';
import { useAppDispatch, useAppSelector } from '../../state/store';
import { openCategoryChat } from '../chat/actions/openChat';
import type { PimCentreCategory } from '../chat/types';

const isEnrolled = ({ child }: ChildRelation) =>
  child.enrolmentStatus?.status === AppConstants.ENROLLED_CHILD;

/** Opens a category's chat for a child; a parent of several is first asked whether it is the right one. */
export function useStartChat(child: ChildRelation) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  // Only enrolled children count: one enrolled and two others don't lead to a question.
  const hasSeveral = useAppSelector(state => state.childList.filter(isEnrolled).length > 1);
  const [asked, setAsked] = useState<PimCentreCategory>();

  const [open, isOpening] = useOnce(async (category: PimCentreCategory) => {
    const channelUrl = await dispatch(openCategoryChat(category, child.child.ID));
    // The parent may have gone elsewhere by now.
    if (channelUrl && navigation.isFocused()) {
      navigation.navigate('GroupChannel', { channelUrl, showTabBar: false });
    }
  });

  return {
    isOpening,
    // A child who isn't enrolled is not asked about, even if two others are.
    start: (category: PimCentreCategory) =>
      hasSeveral && isEnrolled(child) ? setAsked(category) : void open(category),
    isAsking: !!asked,
    cancel: () => setAsked(undefined),
    // `asked` is this render's value, so it still holds the category after the state has been
    // cleared.
    proceed() {
      setAsked(undefined);
      if (asked) void open(asked);
    },
  };
}
