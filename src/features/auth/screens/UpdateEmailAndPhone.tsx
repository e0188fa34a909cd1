/*
 * Shows the parent's email address and mobile number as they stand in the store. The values are
 * not edited here: the button beside the number leads to EditPhoneNumber. Since the page reads
 * from the store, it follows along when the user details are fetched again.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { useGuard } from '../../../frame/useGuard';
import { joinNames } from '../../../core/text';
import { t } from '../../../i18n/t';
import { CommonButton } from '../../../kit/buttons/CommonButton';
import { StyledText, StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles } from '../../../kit/theme';
import { useAppSelector } from '../../../state/store';

export default function UpdateEmailAndPhone() {
  useGuard('UserSettings:view');
  const navigation = useNavigation();
  // Undefined until the user details are there. The page renders all the same, with an empty email
  // text, and fills in once they arrive.
  const me = useAppSelector(state => state.userDetails.data?.me);
  return (
    <View style={styles.page}>
      <Header backButton={navigation.goBack} />
      <ScrollView contentContainerStyle={styles.content}>
        <StyledText h1 role="heading">
          {t('accountAndSettings.contactDetails')}
        </StyledText>
        <Section
          title={t('accountAndSettings.emailAddress')}
          caption={t('accountAndSettings.primaryEmailCommunicate')}
          value={me?.email ?? ''}
        />
        <Section
          title={t('accountAndSettings.mobileNumber')}
          caption={t('accountAndSettings.primaryPhoneNumber')}
          value={joinNames(me?.mobilePhoneCountryCode, me?.mobilePhone)}
        >
          <CommonButton
            type="secondary"
            name={t('common.edit')}
            buttonWidth={80}
            buttonHeight={baseStyles.buttonHeight30}
            handleClick={() => navigation.navigate('EditPhoneNumber', { showTabBar: false })}
          />
        </Section>
      </ScrollView>
    </View>
  );
}

/**
 * The children are placed beside the value. The mobile number passes its edit button there, and
 * the email passes nothing, which leaves it as plain text.
 */
interface SectionProps {
  title: string;
  caption: string;
  value: string;
  children?: ReactNode;
}

/**
 * The value takes up the free width of its row, which pushes the children to the right end however
 * short the text is.
 */
const Section = ({ title, caption, value, children }: SectionProps) => (
  <View style={styles.section}>
    <StyledTextV2 h6>{title}</StyledTextV2>
    <StyledTextV2 h10>{caption}</StyledTextV2>
    <View style={styles.row}>
      <StyledTextV2 h7 style={styles.value}>
        {value}
      </StyledTextV2>
      {children}
    </View>
  </View>
);

/**
 * The minimum height keeps a row at 44 even when its value is empty, so the page does not jump
 * when the details arrive.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  content: { padding: 20 },
  section: { gap: 8, paddingVertical: 20, borderBottomWidth: 1, borderBottomColor: baseStyles.borderColor },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  value: { flex: 1 },
});
