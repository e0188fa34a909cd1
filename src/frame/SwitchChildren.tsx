/*
 * Lists the parent's children and carries out the choice of one. A press goes to handleSelection,
 * which either runs show at once or hands it to beforeSwitch to call later, and then closes the
 * window. The list and the relationships come from the store, but the marked card is local state,
 * so the mark moves without waiting for the switch to finish.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { checkIsFutureEnrolled, checkIsTemporaryWithdrawned } from '../core/children';
import { now } from '../core/dates';
import { registered } from '../core/registry';
import { getCurrentChildId } from '../core/storage';
import { t } from '../i18n/t';
import { StyledText } from '../kit/StyledText';
import { baseStyles } from '../kit/theme';
import { useAppDispatch, useAppSelector } from '../state/store';
import { childCard, childrenAtCentreOf } from './childCard';
import { SwitchChildCard } from './SwitchChildCard';
import { switchChild } from './switchChild';

export interface SwitchChildrenProps {
  childSelected?: number;
  onRefresh?: () => void;
  beforeSwitch?: (go: () => void) => void;
  handleModal: () => void;
  enableCheckinCheckoutChild?: boolean;
}

/** The list from which the parent picks the child that the app shows. */
export function SwitchChildren({
  childSelected,
  onRefresh,
  beforeSwitch,
  handleModal,
  enableCheckinCheckoutChild,
}: SwitchChildrenProps) {
  const dispatch = useAppDispatch();
  const { height } = useWindowDimensions();
  const childList = useAppSelector(state => state.childList);
  const relationships = useAppSelector(state => state.allRelationship.data);
  // Undefined and false equal no child's ID, so with either of them no card is marked.
  const [selectedChild, setSelectedChild] = useState<number | undefined | false>(childSelected);

  // Runs once per mount; the stored id then takes the place of the one passed in as childSelected.
  useEffect(() => {
    getCurrentChildId().then(setSelectedChild);
  }, []);

  // Nothing here waits for the switch to finish. The later steps therefore work from the id passed
  // in, not from the store's active child.
  const show = (id: number) => {
    void dispatch(switchChild(id));
    setSelectedChild(id);
    onRefresh?.();
    void dispatch(
      registered.getChildStates({
        childIds: childrenAtCentreOf(childList, id),
        date: now().format('YYYY-MM-DD'),
      }),
    );
    // Both checks look the chosen id up in the list; a child for whom either holds leads on to
    // another screen.
    if (checkIsFutureEnrolled(id, childList) || checkIsTemporaryWithdrawned(id, childList)) {
      registered.navigate('MoreOptions');
    }
  };
  const handleSelection = (id: number) => {
    // Compares with the prop, not with the local mark. Choosing the child already active skips the
    // question but still runs show, and so refreshes.
    if (beforeSwitch && id !== childSelected) beforeSwitch(() => show(id));
    else show(id);
    // Closes even while beforeSwitch has yet to call back; show keeps the id and needs no open
    // window.
    handleModal();
  };

  // On a window 800 high the panel starts at 144 and the list takes 480, which leaves 176 for the
  // title and the space below.
  return (
    <View style={[styles.panel, { marginTop: height * 0.18 }]}>
      <StyledText style={styles.title}>
        {` ${t('common.discoverAll')}\n${t('common.childsUpdates')}`}
      </StyledText>
      <ScrollView style={{ height: height * 0.6 }} showsVerticalScrollIndicator={false}>
        {childList.map(relation => (
          <SwitchChildCard
            key={relation.child.ID}
            {...childCard(relation, relationships)}
            childSelected={relation.child.ID === selectedChild}
            enableCheckinCheckoutChild={enableCheckinCheckoutChild}
            handleChildSelection={() => handleSelection(relation.child.ID)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { width: '100%' },
  title: {
    marginBottom: baseStyles.defaultMarginWidth,
    color: baseStyles.white,
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStyles.h3FontSize,
    letterSpacing: 0.69,
    textAlign: 'center',
  },
});
