/*
 * Holds the pieces from which the review page is built. They read the wizard's state and the
 * store's children and change neither; to correct something, a pencil or card sends the parent
 * back with `goTo`: step 3 for the children, 4 for contact and 5 for the PIN. The found guardian's
 * part has no such way back.
 */
import { StyleSheet, View } from 'react-native';
import { getChildName } from '../../../core/children';
import { useToday } from '../../../core/clock';
import { formatDate } from '../../../core/dates';
import { t } from '../../../i18n/t';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { RelatedChildCard } from '../../../kit/people/RelatedChildCard';
import { StyledText, StyledTextV2 } from '../../../kit/StyledText';
import { baseStylesV2, SharedConfig } from '../../../kit/theme';
import { useAppSelector } from '../../../state/store';
import { LONG_DAY, relationshipText } from '../relations';
import type { GuardianWizardState } from '../wizard';
import type { StepProps } from './useWizard';

interface ValueProps {
  label: string;
  text: string;
  isMandatory?: boolean;
}

export const Value = ({ label, text, isMandatory }: ValueProps) => (
  <View style={styles.value}>
    <StyledText style={styles.label} isMandatory={isMandatory}>
      {label}
    </StyledText>
    <StyledTextV2 h7>{text}</StyledTextV2>
  </View>
);

/**
 * Joins the two with a space: "+65" and "91234567" give "+65 91234567". An empty number would
 * still leave the code standing, which is why `NewGuardianLogin` tests `mobilePhone` first.
 */
const phoneOf = ({ countryCode, mobilePhone }: GuardianWizardState['contact']) =>
  `${countryCode} ${mobilePhone}`;

/** Whom the school has found under the number and name. */
export const KnownGuardian = ({ state: { identity, contact } }: { state: GuardianWizardState }) => (
  <>
    <StyledText h2 role="heading" style={styles.name}>
      {identity.fullName}
    </StyledText>
    <Value label={t('guardian.contactNumber')} text={phoneOf(contact)} />
    <Value label={t('guardian.emailAddress')} text={contact.email} />
  </>
);

/**
 * Goes through the store's children and not through the selected IDs, so the cards keep the
 * store's order, and an ID that is no longer in the store draws no card.
 */
export function NewGuardianChildren({ wizard: { state, goTo } }: StepProps) {
  const childList = useAppSelector(({ childList: list }) => list);
  // `relationships` and `validity` are both looked up by the child's ID, and either may lack an
  // entry for a selected child.
  const { selectedChildId, relationships, validity } = state.access;
  const today = useToday();
  return childList
    .filter(({ child }) => selectedChildId.includes(child.ID))
    .map(relation => {
      const { ID } = relation.child;
      // The empty object keeps a child without a chosen relationship from throwing here; all three
      // values are then undefined.
      const { name, code, otherRelation } = relationships[ID] ?? {};
      return (
        <RelatedChildCard
          key={ID}
          translate={t}
          childName={getChildName(relation)}
          relationship={relationshipText(name, code, otherRelation)}
          validFrom={formatDate(validity[ID]?.fromDate ?? today, LONG_DAY)}
          validTo={formatDate(validity[ID]?.toDate, LONG_DAY)}
          isLoggedInUser
          editChildGuardianDetails={() => goTo(3)}
        />
      );
    });
}

/**
 * The pencil's label takes in the heading's text, so a screen reader can tell the pencils on one
 * page apart.
 */
const Heading = ({ text, onEdit }: { text: string; onEdit: () => void }) => (
  <View style={styles.heading}>
    <StyledText h3 role="heading">
      {text}
    </StyledText>
    <Touch label={`${t('common.edit')} ${text}`} onPress={onEdit}>
      <Icon set="community" name="pencil" size={20} color={SharedConfig.Colors.primaryTextColor} />
    </Touch>
  </View>
);

/** How to reach a new guardian, where the parent said it, and the PIN, which stays covered. */
export function NewGuardianLogin({ wizard: { state, goTo } }: StepProps) {
  const { contact, pin } = state;
  // Contact is optional: with neither number nor email the whole section goes, its pencil
  // included. The PIN's section is always drawn. It shows one dot for each character, so "1234"
  // gives four dots, which tells the length but not the digits.
  return (
    <>
      {!!(contact.mobilePhone || contact.email) && (
        <>
          <Heading text={t('guardian.personalDetails')} onEdit={() => goTo(4)} />
          {!!contact.mobilePhone && <Value label={t('guardian.contactNumber')} text={phoneOf(contact)} />}
          {!!contact.email && <Value label={t('accountAndSettings.emailAddress')} text={contact.email} />}
        </>
      )}
      <Heading text={t('common.passwordSetup')} onEdit={() => goTo(5)} />
      <Value label={t('common.password')} text={'•'.repeat(pin.pin.length)} />
    </>
  );
}

const styles = StyleSheet.create({
  value: { gap: 4 },
  label: { ...baseStylesV2.font.h8, color: baseStylesV2.baseColor.neutral.darkGrey },
  name: { textAlign: 'center', textTransform: 'capitalize' },
  heading: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
});
