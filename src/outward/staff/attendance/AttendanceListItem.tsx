/*
 * Renders one person's attendance for a day as a list row, with optional controls for opening,
 * editing and reverting it. The pairs of check-in and check-out are split into two columns of
 * times, where the same position in both belongs to the same pair. A clickable row lies on a touch
 * area that fills it, and the parts above either take a press themselves or let it through. The
 * component keeps no state: callbacks report what was pressed, and the props decide which controls
 * appear.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { KitConstants } from '../../../core/constants/kit';
import { formatDate } from '../../../core/dates';
import type { Translate } from '../../../i18n/t';
import { StatusLabel } from '../../../kit/attendance/StatusLabel';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { AvatarNavigator } from '../../../kit/pictures/AvatarNavigator';
import { CachedImage } from '../../../kit/pictures/CachedImage';
import { StyledText, StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import type { CheckInOutPair } from './AttendanceUtils';
import { TIME_OF_DAY } from './checkTimes';
import type { CheckInOut } from '../types';
import { sign } from '../../../kit/base/screenReader';

const { ABSENT, DECLINED, MANUAL } = KitConstants;
const { status, neutral } = baseStylesV2.baseColor;

export interface AttendanceListItemProps {
  title: string;
  subTitle: string;
  /**
   * Compared with ABSENT to choose the layout, and handed to the status label as it is.
   */
  presentStatus: string;
  /**
   * In the order in which the rows are to appear. Null is taken as an empty list, which leaves the
   * two column titles without times.
   */
  checkInOutList: CheckInOutPair[] | null;
  profilePicture: string;
  /** Marks a day that lacks a record. */
  showAlert: boolean;
  /**
   * Where the picture of the alert is loaded from, so it has to be given along with showAlert.
   */
  cdn_url?: string;
  /**
   * Makes the whole row one press target and puts an arrow at its end. The pencil is then left
   * out, even if isEditable is set.
   */
  isClickable?: boolean;
  onListItemClick?: () => void;
  isEditable?: boolean;
  /** Null hides the pencil of an editable row. */
  onClickEdit?: (() => void) | null;
  /**
   * The revert button appears when this is given, whatever the status is.
   */
  revertAction?: () => void;
  /**
   * Disables and pales the revert button while a request runs; the other controls stay as they
   * are.
   */
  isProcessing?: boolean;
  statusLabelContainerStyle?: StyleProp<ViewStyle>;
  /** Leaves out the marks of times that were entered by hand. */
  isInfoCard?: boolean;
  /**
   * Takes effect on an absent person's row; for other statuses the times are shown regardless.
   */
  hideAbsentCICO?: boolean;
  /**
   * Shown for an absent person, and then just if t is given, since these labels have no English
   * fallback. A missing reason or remark becomes "-".
   */
  remarkAndReason?: { reason?: string | null; remarks?: string | null } | null;
  /**
   * Without it the name takes no press, so pressing it in a clickable row counts as pressing the
   * row. The same goes for onPressAvatar and the picture.
   */
  onPressName?: () => void;
  onPressAvatar?: () => void;
  t?: Translate;
}

/**
 * The default for onClickEdit. A default replaces undefined but not null, so an editable row whose
 * caller passes nothing still has its pencil, while null removes it.
 */
const nothing = () => {};

/** One person's day: its times in two columns, its status, and what can be done about it. */
export function AttendanceListItem({
  title = '',
  subTitle = '',
  presentStatus = '',
  isClickable,
  onClickEdit = nothing,
  t,
  ...props
}: AttendanceListItemProps) {
  // Both columns are mapped from this one list, which keeps their lines in step.
  const pairs = props.checkInOutList ?? [];
  const isAbsent = presentStatus === ABSENT;
  return (
    <View style={styles.item}>
      {isClickable && (
        // Under the rest of the row, so that its other controls keep their own presses.
        <Touch label={title} style={StyleSheet.absoluteFill} onPress={() => props.onListItemClick?.()} />
      )}
      <View style={styles.row}>
        {props.showAlert && (
          <CachedImage
            source={`${props.cdn_url}/Icon_Missing attendance.png`}
            alt="Missing record"
            resizeMode="contain"
            style={styles.alert}
          />
        )}
        <Part label={`Photo of ${title}`} onPress={props.onPressAvatar}>
          <AvatarNavigator
            useFirstLetter
            image_url={props.profilePicture}
            avathar_text={title}
            customWidth={48}
            customHeight={48}
          />
        </Part>
        <View style={styles.texts}>
          <Part onPress={props.onPressName}>
            <StyledText h4>{title}</StyledText>
          </Part>
          <View style={styles.plain}>
            <StyledText caption>{subTitle}</StyledText>
            {!(isAbsent && props.hideAbsentCICO) && (
              <View style={styles.times}>
                <Times
                  title={t ? t('common.checkedIn') : 'Checked-in'}
                  sides={pairs.map(({ checkIn }) => checkIn)}
                  marksManual={!props.isInfoCard}
                />
                <Times
                  title={t ? t('common.checkedOut') : 'Checked-out'}
                  sides={pairs.map(({ checkOut }) => checkOut)}
                  marksManual={!props.isInfoCard}
                />
              </View>
            )}
          </View>
        </View>
        <View style={[styles.status, props.statusLabelContainerStyle]}>
          {props.revertAction && (
            <Touch
              label={`Revert ${title}`}
              disabled={props.isProcessing}
              style={[styles.revert, props.isProcessing && styles.pale]}
              onPress={() => props.revertAction?.()}
            >
              <Icon set="community" name="reload" color={neutral.navy} />
            </Touch>
          )}
          <View style={styles.chip}>
            <StatusLabel status={presentStatus} />
          </View>
        </View>
        {!isClickable && props.isEditable && onClickEdit && (
          <Touch label={`Edit ${title}`} style={styles.edit} onPress={onClickEdit}>
            <Icon set="material" name="edit" size={26} />
          </Touch>
        )}
        {isClickable && <Icon set="material" name="chevron-right" size={26} style={styles.plain} />}
      </View>
      {isAbsent && t && (
        <View style={styles.plain}>
          <StyledTextV2
            h8
          >{`${t('common.reasonLabel')} ${props.remarkAndReason?.reason ?? '-'}`}</StyledTextV2>
          <StyledTextV2
            h8
          >{`${t('common.remarkLabel')} ${props.remarkAndReason?.remarks ?? '-'}`}</StyledTextV2>
        </View>
      )}
    </View>
  );
}

interface PartProps {
  /**
   * What the press is called for a screen reader; it is dropped when there is no onPress.
   */
  label?: string;
  onPress?: () => void;
  children: ReactNode;
}

/** Without a press of its own it leaves that to the row. */
const Part = ({ onPress, children, label }: PartProps) =>
  onPress ? (
    <Touch label={label} onPress={() => onPress()}>
      {children}
    </Touch>
  ) : (
    <View style={styles.plain}>{children}</View>
  );

/**
 * One column of times. A side whose time formats to nothing gets "-" and so still takes up a line;
 * without it, later times would move up beside the wrong partner. A declined time is shown in the
 * error colour and gets no mark for manual entry, even if it was entered by hand.
 */
const Times = ({
  title,
  sides,
  marksManual,
}: {
  title: string;
  /**
   * One entry for each pair, blank sides included. Entries have no id here, so their position
   * serves as the key.
   */
  sides: CheckInOut[];
  marksManual: boolean;
}) => (
  <View style={styles.column}>
    <StyledText caption>{title}</StyledText>
    {sides.map((side, at) => (
      <View key={at} style={styles.time}>
        <StyledTextV2 h8 style={side.status === DECLINED && { color: status.error }}>
          {formatDate(side.time, TIME_OF_DAY) || '-'}
        </StyledTextV2>
        {marksManual && side.source === MANUAL && side.status !== DECLINED && (
          <View {...sign('Entered by hand')}>
            <Icon set="material" name="edit" size={14} color={baseStyles.lightGray} />
          </View>
        )}
      </View>
    ))}
  </View>
);

/**
 * With "box-none" a container lets presses through but its children can still take them; with
 * "none" the children can't either. Both let a press reach the touch area beneath a clickable row.
 * A new View over the row needs one of the two, or it will swallow presses meant for the row.
 */
const styles = StyleSheet.create({
  item: { paddingVertical: 12, gap: 8, borderBottomWidth: 1, borderBottomColor: baseStyles.borderColor },
  row: { flexDirection: 'row', gap: 8, pointerEvents: 'box-none' },
  plain: { pointerEvents: 'none' },
  alert: { position: 'absolute', top: -4, left: -4, zIndex: 1, width: 20, height: 20 },
  texts: { flex: 1, gap: 2, alignItems: 'flex-start', pointerEvents: 'box-none' },
  times: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, marginTop: 4 },
  column: { gap: 2 },
  time: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  status: { alignItems: 'flex-end', gap: 8, pointerEvents: 'box-none' },
  // The chip keeps a share of it free.
  chip: { width: 92, alignItems: 'flex-end', pointerEvents: 'none' },
  revert: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: neutral.lighterGrey,
  },
  pale: { opacity: baseStyles.disabledOpacity },
  edit: { alignSelf: 'flex-start' },
});
