/*
 * Shows a guardian's verification, contact data and identity number, and a card for each linked
 * child that is also in the parent's own list. The guardian and the reasons come in as props, and
 * only the child list is read from the store. Nothing is changed here: edit, reset and info go up
 * to the caller as callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { getChildName } from '../../../core/children';
import { formatDate } from '../../../core/dates';
import { ownWord } from '../../../core/text';
import type { ConfigCode } from '../../../core/types';
import { t } from '../../../i18n/t';
import { Icon } from '../../../kit/Icon';
import { NRICUploadButton } from '../../../kit/people/NRICUploadButton';
import { RelatedChildCard } from '../../../kit/people/RelatedChildCard';
import { StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { useAppSelector } from '../../../state/store';
import { LONG_DAY, relationshipText } from '../relations';
import type { Guardian } from '../types';
import { Value } from './ReviewSections';

interface GuardianDetailsProps {
  guardian: Guardian;
  reasons: ConfigCode[];
  onEdit: () => void;
  onReset: () => void;
  onInfo: () => void;
}

export function GuardianDetails({ guardian, reasons, onEdit, onReset, onInfo }: GuardianDetailsProps) {
  const childList = useAppSelector(state => state.childList);
  const { mobilePhoneCountryCode, mobilePhone, email, verification } = guardian;
  // Without relations the list is empty and no cards are drawn.
  const links = guardian.guardianChildRelations?.data ?? [];
  return (
    <>
      <Verification verification={verification} reasons={reasons} />
      <Value
        label={t('guardian.contactNumber')}
        text={`${mobilePhoneCountryCode || '- -'} ${mobilePhone || '- - - - -'}`}
      />
      <Value label={t('accountAndSettings.emailAddress')} text={email || '- - - -'} />
      <View style={styles.line} />
      <NRICUploadButton
        translate={t}
        isGuardian
        guardianVerificationStatus={verification?.status}
        nricNumber={guardian.identificationNo}
        nricPlaceholder={t('common.nricOrFinNumberCaps')}
        isHideUploadButton
        resetPinCB={onReset}
        handleShowOrHideInfoBox={onInfo}
      />
      {links.map(({ ID, child, code, otherRelation, from, to }) => {
        // The card needs the parent's own entry for its name. A link to a child that is not in the
        // list finds undefined and draws nothing: with links to children 4 and 8 and a list
        // holding only 4, one card appears.
        const relation = childList.find(mine => mine.child.ID === child?.ID);
        return (
          relation && (
            <RelatedChildCard
              key={ID}
              translate={t}
              containerStyle={styles.top}
              childName={getChildName(relation)}
              relationship={relationshipText(code?.description, code?.label, otherRelation)}
              validFrom={formatDate(from, LONG_DAY)}
              validTo={formatDate(to, LONG_DAY)}
              isLoggedInUser
              editChildGuardianDetails={onEdit}
            />
          )
        );
      })}
    </>
  );
}

const { status: colours } = baseStylesV2.baseColor;

function Verification({ verification, reasons }: Pick<Guardian, 'verification'> & { reasons: ConfigCode[] }) {
  // The verification carries only the ID of its reason, so the words are looked up in the list.
  // Without a verification or a match, found stays undefined.
  const found = reasons.find(({ ID }) => ID === verification?.fkReason);
  const reason = found?.description ?? '';
  const says = {
    rejected: { icon: 'error', color: colours.error, text: t('common.rejectedWithReason', { reason }) },
    verified: { icon: 'check-circle', color: colours.success, text: t('common.verified') },
    unverified: { icon: 'error', color: colours.draft, text: t('common.unverified') },
  } as const;
  // A guardian without any verification is shown as unverified.
  const status = verification?.status ?? 'unverified';
  // A status outside the three keeps the icon and colour of unverified but shows its own word. For
  // "expired", that is ownWord('expired') in the draft colour.
  const { icon, color, text } = says[status] ?? { ...says.unverified, text: ownWord(status) };
  // The remark needs three things: a rejected status, a reason found in the list and a remark that
  // is not empty. Otherwise the status line stands alone.
  return (
    <View style={styles.check}>
      <View style={styles.row}>
        <Icon set="material" name={icon} size={18} color={color} />
        <StyledTextV2 h8 style={{ color }}>
          {text}
        </StyledTextV2>
      </View>
      {verification?.status === 'rejected' && found && !!verification.remark && (
        <StyledTextV2 h8 style={{ color }}>
          {verification.remark}
        </StyledTextV2>
      )}
    </View>
  );
}

/**
 * Shared by the separate line and the top of each card, so a change here alters both.
 */
const border = { borderTopWidth: 1, borderTopColor: baseStyles.platinumColor };

const styles = StyleSheet.create({
  line: border,
  top: border,
  check: { alignItems: 'center', gap: 5 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
