/*
 * Frames a step of a request: a title bar, a body that scrolls under an optional stepper, and a
 * foot that stays put. `isOnCard` chooses between two frames that take the same props, `CardPage`
 * and the local `PlainPage`, and the same content goes into either. A toast is added when
 * `useArrivalToast` gives one.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getChildName } from '../../../core/children';
import { CardPage, type CardPageProps } from '../../../frame/CardPage';
import { useArrivalToast } from '../../../frame/useArrivalToast';
import { t } from '../../../i18n/t';
import { CustomKeyboard } from '../../../kit/forms/CustomKeyboard';
import { RefreshControl } from '../../../kit/lists/RefreshControl';
import { ToastMessage } from '../../../kit/notices/ToastMessage';
import { Stepper } from '../../../kit/steps/Stepper';
import { TitleBar } from '../../../frame/TitleBar';
import { baseStylesV2 } from '../../../kit/theme';
import { activeRelation } from '../../../state/selectors';
import { useAppSelector } from '../../../state/store';

interface Props {
  title: string;
  onBack: () => void;
  /** In the brand's colour around a white card. */
  isOnCard?: boolean;
  /** None while it isn't known which one is next. */
  step?: number;
  /**
   * Shown only together with `step`, because it is part of the stepper.
   */
  stepTitle?: string;
  isReloading: boolean;
  onRefresh: () => void;
  /** Stays below what scrolls. */
  foot?: ReactNode;
  children: ReactNode;
}

/** One of the two steps of a request. */
export function RequestPage({ title, onBack, step, stepTitle, isReloading, onRefresh, ...props }: Props) {
  const toast = useArrivalToast();
  // The frames are two different components, so a change of `isOnCard` on an open page would mount
  // all of its content anew and lose its local state.
  const Page = props.isOnCard ? CardPage : PlainPage;
  return (
    <Page title={title} onBack={onBack}>
      <CustomKeyboard
        isScrollView
        tabIndex={0}
        keyboardStyle={styles.page}
        contentContainerStyle={styles.scroll}
        refreshControl={<RefreshControl refreshing={isReloading} onRefresh={onRefresh} />}
      >
        {step && <Stepper t={t} stepNo={step} finalStep={2} flexValue={0.5} title={stepTitle} />}
        <View style={styles.body}>{props.children}</View>
      </CustomKeyboard>
      {props.foot}
      {toast && <ToastMessage {...toast} />}
    </Page>
  );
}

/**
 * The white frame. What is left in `head` after `children` is taken out goes to the title bar.
 */
function PlainPage({ children, ...head }: CardPageProps) {
  // The subtitle names the child of the store's active relation, not of the request; with no
  // relation there is no name to show.
  const relation = useAppSelector(activeRelation);
  return (
    <View style={styles.page}>
      <TitleBar {...head} subtitle={relation && getChildName(relation)} />
      <View style={styles.line} />
      {children}
    </View>
  );
}

/**
 * `page` styles both the plain frame and the keyboard area. `flexGrow` lets a short body fill the
 * height while a long one still scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  line: { height: 1, backgroundColor: baseStylesV2.baseColor.neutral.lighterGrey },
  scroll: { flexGrow: 1, paddingBottom: 40 },
  body: { gap: 20, padding: 20 },
});
