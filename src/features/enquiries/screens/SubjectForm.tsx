/*
 * Binds a subject, optional details and documents to an enquiry, under the title that the calling
 * screen gives. `needsSubject` works in two places: in the rules it tightens the check for
 * completeness, and on the field it sets the mark and the focus.
 */
import { t } from '../../../i18n/t';
import { useEnquiry, useOpenedFor, type EnquiryRules } from '../useEnquiry';
import { CustomTextInputWithCount } from './CustomTextInputWithCount';
import { EnquiryPage } from './EnquiryPage';
import { FileUpload } from './FileUpload';

interface Letter {
  subject: string;
  notes: string;
}

interface Props {
  title: string;
  /** Otherwise an emptied subject will do. */
  needsSubject?: boolean;
}

const rules = (needsSubject = false): EnquiryRules<Letter> => ({
  initial: { subject: '', notes: '' },
  // The subject has to be touched in either case, so an untouched form is never complete. After
  // typing "Trip" and deleting it, the form is complete without `needsSubject` and incomplete with
  // it.
  isComplete: ({ subject }, _, touched) => touched.includes('subject') && (!needsSubject || !!subject),
  isBegun: ({ subject, notes }) => !!(subject || notes),
  // The names sent differ from those in the form, and both keys go along even when their text is
  // empty.
  updatedData: ({ subject, notes }) => ({ email_subject: subject, details: notes }),
});

/** A subject, some words and documents: for whatever has no form of its own. */
export function SubjectForm({ title, needsSubject }: Props) {
  const enquiry = useEnquiry(useOpenedFor(), rules(needsSubject));
  const { values, set } = enquiry;
  return (
    <EnquiryPage title={title} enquiry={enquiry}>
      <CustomTextInputWithCount
        label={t('common.subject')}
        isRequired={needsSubject}
        autoFocus={needsSubject}
        numberOfLines={1}
        characterLimit={200}
        value={values.subject}
        handleChange={text => set('subject', text)}
      />
      <CustomTextInputWithCount
        label="Details"
        isOptional
        value={values.notes}
        handleChange={text => set('notes', text)}
      />
      <FileUpload enquiry={enquiry} />
    </EnquiryPage>
  );
}
