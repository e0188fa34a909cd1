/*
 * Shows one person with a photo, an identity number and a relationship, and takes one of two
 * answers: decline the check-out or let the child go. findCollector works that person out from the
 * record and the relation list at each render, so the sheet fills in when the host's data arrives
 * after getData. Either answer closes the sheet and then calls its own callback without arguments,
 * so the host has to know which record is open.
 */
import { StyleSheet, View } from 'react-native';
import { Config } from '../../../core/config';
import { DEFAULT_IMAGES } from '../../../core/constants/kit';
import type { Translate } from '../../../i18n/t';
import { AvatarNavigator } from '../../../kit/pictures/AvatarNavigator';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';
import { MediaUploader } from '../../../kit/upload/MediaUploader';
import { FormButtons } from '../parts/FormButtons';
import { findCollector, type CheckOutRecord, type RelationType } from './collector';
import { FormSheet } from '../parts/FormSheet';
import { useAtStart } from '../parts/useAtStart';
import { useDecision } from '../parts/useDecision';

export interface DismissCheckOutProps {
  visible: boolean;
  toggleDismissModal: () => void;
  /** Called once; its host answers with the record and the relationships. */
  getData: () => void;
  checkInOutData?: CheckOutRecord | null;
  allChildRelations: RelationType[] | null;
  /** The child goes with the person shown. */
  onSaveChange: () => unknown;
  onDeclineCheckOut: () => unknown;
  titleText?: string;
  t: Translate;
}

/** Who collects a child, for the staff to compare with the person at the door. */
export function DismissCheckOut({ visible, t, ...props }: DismissCheckOutProps) {
  useAtStart(() => props.getData());
  const { close, decide } = useDecision(visible, props.toggleDismissModal);
  // Record and relations may both still be null here. The fields of the result are read below
  // without a check, so findCollector has to return an object even then.
  const person = findCollector(props.checkInOutData, props.allChildRelations);

  // Builds the handler of one button. Both go through the same decide, close before telling the
  // host, and return the callback's result to decide.
  const closeAndTell = (tell: () => unknown) => () =>
    decide(() => {
      close();
      return tell();
    });

  // An empty titleText gives way to the general title. The two card pictures appear together or
  // not at all, depending on person.cards; a card without an address for one side still shows that
  // side, with the placeholder.
  return (
    <FormSheet
      visible={visible}
      title={props.titleText || t('common.verifyParentOrGuardianText')}
      close={close}
      footer={
        <FormButtons
          left={{
            name: t('common.declineCheckOutText'),
            handleClick: closeAndTell(() => props.onDeclineCheckOut()),
          }}
          right={{
            name: t('common.dismissChildText'),
            handleClick: closeAndTell(() => props.onSaveChange()),
          }}
        />
      }
    >
      <View style={[styles.person, styles.ruled]}>
        <AvatarNavigator
          useFirstLetter
          image_url={person.photo}
          avathar_text={person.name}
          customWidth={160}
          customHeight={160}
          customFontSize={60}
        />
        <StyledText h3>{person.name}</StyledText>
      </View>
      <View style={[styles.facts, styles.ruled]}>
        <Fact title={t('common.nricOrFinNumberText')} text={person.identityNumber} />
        <Fact title={t('accountAndSettings.relationship')} text={person.relationship} />
      </View>
      {person.cards && (
        <>
          <CardPicture
            title={t('common.frontCardTitleText')}
            address={person.cards.front}
            placeholder={DEFAULT_IMAGES.NRIC_FRONT_CARD_IMAGE}
          />
          <CardPicture
            title={t('common.backCardTitleText')}
            address={person.cards.back}
            placeholder={DEFAULT_IMAGES.NRIC_BACK_CARD_IMAGE}
          />
        </>
      )}
    </FormSheet>
  );
}

/**
 * A missing or empty text is drawn as "-", so a title never stands over a blank.
 */
const Fact = ({ title, text }: { title: string; text?: string }) => (
  <View style={styles.fact}>
    <StyledText caption>{title}</StyledText>
    <StyledText h4>{text || '-'}</StyledText>
  </View>
);

/** One side of a card. A picture that is there already takes no press. */
const CardPicture = ({
  title,
  address,
  placeholder,
}: {
  title: string;
  /**
   * Null, undefined and an empty text all lead to the placeholder.
   */
  address?: string | null;
  /**
   * A path below CLOUD_FRONT_URL, not a full address; the slash between them is added here.
   */
  placeholder: string;
}) => (
  <MediaUploader
    title={title}
    hideButton
    uploaded={{ path: address || `${Config.CLOUD_FRONT_URL}/${placeholder}` }}
  />
);

/**
 * ruled draws the line under the person and under the facts. fact takes equal shares of its row,
 * so both columns keep their width whatever their texts.
 */
const styles = StyleSheet.create({
  ruled: { borderBottomWidth: 1, borderBottomColor: baseStyles.platinumColor },
  person: { alignItems: 'center', gap: 12, paddingTop: 14, paddingBottom: 20 },
  facts: { flexDirection: 'row', paddingVertical: 16 },
  fact: { flex: 1, gap: 4 },
});
