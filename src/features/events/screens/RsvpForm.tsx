/*
 * Shows the reply to an event either as a form or as a finished result, depending on isEditing
 * from useRsvpForm. While editing, the yes or no of the draft decides what is visible; otherwise
 * the stored status does. Guests appear below the answer, and each edit of them goes back to the
 * hook, which returns a new draft through its owner. Nothing is sent until the save button is
 * pressed.
 */
import { StyleSheet, View } from 'react-native';
import { findChild, getChildName } from '../../../core/children';
import { AppConstants } from '../../../core/constants/app';
import { ownWord } from '../../../core/text';
import { t } from '../../../i18n/t';
import { RadioButton } from '../../../kit/base/RadioButton';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStylesV2, SharedConfig } from '../../../kit/theme';
import { useAppSelector } from '../../../state/store';
import { GuestForm } from './GuestForm';
import { useRsvpForm, type RsvpFormProps } from './useRsvpForm';

const { ATTENDING, NOT_ATTENDING } = AppConstants;

/** Whether the child comes to an event, and with whom. */
export default function RsvpForm(props: RsvpFormProps) {
  const form = useRsvpForm(props);
  // Sisters are invited to the same event, and nothing else on the page says whose reply this is.
  const child = useAppSelector(({ childList }) =>
    childList.length > 1 ? findChild(props.owner.child, childList) : undefined,
  );
  const { answer, status, isEditing } = form;
  // An empty status counts as known, so it doesn't reach ownWord. Any status other than the two
  // replies is shown as a word in place of the yes or no icon.
  const isKnown = !status || status === ATTENDING || status === NOT_ATTENDING;
  const { primaryColor } = SharedConfig.Colors;
  // The draft's answer and the stored status can differ during an edit. A parent who had accepted
  // and now presses No sees the guest question vanish at once, before anything is saved.
  const isComing = isEditing ? answer === 'yes' : status === ATTENDING;
  // Hides the guest cards under a No without touching form.guests. With two guests and a No
  // chosen, this list is empty while the hook still works with its own.
  const guests = isEditing && answer === 'no' ? [] : form.guests;

  // Guest cards are keyed by guest.key and not by position: when the first of three is removed,
  // the other two keep their inputs and are merely retitled from 2 and 3 to 1 and 2. The save
  // button appears once there is an answer and a change, and stays disabled until isReady. The
  // button to change a reply needs a status, so without one there is nothing to reopen.
  return (
    <View style={styles.form}>
      <View>
        {child && <StyledText style={baseStylesV2.font.h7}>{getChildName(child)}</StyledText>}
        <StyledText h4>{t('common.wouldYourChildBeJoiningUs')}</StyledText>
      </View>
      {isEditing ? (
        <>
          <CommonButton
            type="primary"
            name={t('common.yes')}
            customColor={primaryColor}
            isChosen={answer === 'yes'}
            handleClick={() => form.choose('yes')}
          />
          <CommonButton
            type="secondary"
            name={t('common.no')}
            isChosen={answer === 'no'}
            handleClick={() => form.choose('no')}
          />
        </>
      ) : (
        <Result isYes={status === ATTENDING} word={isKnown ? undefined : ownWord(status)} />
      )}

      {!!props.event.guestsAllowed && isComing && (
        <>
          <StyledText h4>{t('common.childAccompaniedByGuests')}</StyledText>
          {isEditing ? (
            <View style={styles.choice} role="radiogroup">
              <RadioButton
                style={styles.radio}
                label={t('common.yes')}
                isChecked={form.isAccompanied}
                onChecked={form.bringGuests}
              />
              <RadioButton
                style={styles.radio}
                label={t('common.no')}
                isChecked={!form.isAccompanied}
                onChecked={form.bringNobody}
              />
            </View>
          ) : (
            <Result isYes={form.guests.length > 0} />
          )}
        </>
      )}

      {guests.map((guest, at) => (
        <GuestForm
          key={guest.key}
          title={`${t('common.Guest')} ${at + 1}`}
          guest={guest}
          relations={form.relations}
          isEditing={isEditing}
          onChange={change => form.changeGuest(guest.key, change)}
          onRemove={() => form.removeGuest(guest)}
        />
      ))}
      {isEditing && isComing && form.isAccompanied && form.mayAddGuest && (
        <CommonButton
          type="secondary"
          customColor={primaryColor}
          name={t('common.addGuest')}
          handleClick={form.addGuest}
        />
      )}

      <View style={styles.line} />
      {isEditing && !!answer && form.canSave && (
        <CommonButton
          type="primary"
          name={t('common.saveRSVP')}
          disabled={!form.isReady}
          handleClick={form.save}
        />
      )}
      {!isEditing && !!status && (
        <CommonButton type="secondary" name={t('common.changeRsvp')} handleClick={form.edit} />
      )}
    </View>
  );
}

/** `word` stands for a status that is neither. */
const Result = ({ isYes, word }: { isYes: boolean; word?: string }) => (
  <View style={styles.result}>
    {!word && (
      <Icon
        set="material"
        name={isYes ? 'check-circle' : 'cancel'}
        size={24}
        color={isYes ? status.success : neutral.lightGrey}
      />
    )}
    <StyledText style={baseStylesV2.font.h7}>{word ?? (isYes ? 'Yes' : 'No')}</StyledText>
  </View>
);

/**
 * This status is a group of colours, read by Result. Inside RsvpForm the same name means the
 * reply's status, which hides this one there, so moving code between the two changes what status
 * refers to.
 */
const { neutral, status } = baseStylesV2.baseColor;

const styles = StyleSheet.create({
  form: { gap: 16 },
  choice: { flexDirection: 'row' },
  radio: { width: '35%' },
  result: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  line: { height: 1, backgroundColor: neutral.lighterGrey },
});
