/*
 * Serves all the medical routes: the route name picks a form, whose sections describe the choices,
 * the notes and the texts for "others". `useOptionLists` holds the ticks, `useEnquiry` the texts,
 * the declaration and the files, and the rules built here join the two for checking and sending.
 * The order of calls follows from this: the opened child is needed for the lists, and the lists
 * for the rules.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { FlatListLoader } from '../../../kit/lists/FlatListLoader';
import {
  asksForOthers,
  chosenIn,
  medicalForms,
  noTexts,
  type MedicalForm as Form,
  type MedicalValues,
} from '../medicalForms';
import { useEnquiry, useOpenedFor, type EnquiryRules } from '../useEnquiry';
import { useOptionLists } from '../useOptionLists';
import { CustomTextInputWithCount } from './CustomTextInputWithCount';
import { Declaration } from './Declaration';
import { EnquiryPage } from './EnquiryPage';
import { FileUpload } from './FileUpload';
import { MedicalSection } from './MedicalSection';

/** Tells the centre what has changed in the child's medical record; the route says which part of it. */
export default function MedicalForm() {
  const { name } = useRoute();
  // Looked up once, when the screen mounts, and kept for its lifetime. The cast is unchecked: a
  // route name without an entry in `medicalForms` would make the next line throw.
  const [form] = useState<Form>(() => medicalForms[name as keyof typeof medicalForms]);
  const { sections } = form;
  const opened = useOpenedFor();
  const lists = useOptionLists(sections, opened.place?.childID);
  const optionsOf = (section: (typeof sections)[number]) => lists.listOf(section).options;

  /** The sections whose "others" have to be named, with what was typed. */
  const othersIn = (values: MedicalValues) =>
    sections.flatMap(section =>
      section.others && asksForOthers(section, optionsOf(section)) ? [values[section.others.name]] : [],
    );
  // Built anew in each render, because the ticks live outside `values` and the rules have to see
  // the current ones.
  const rules: EnquiryRules<MedicalValues> = {
    initial: { ...noTexts, acknowledgement: false },
    // An empty list passes `every`, so a form where no "others" text is asked for isn't held up by
    // that part.
    isComplete: (values, files) =>
      lists.isKnown && values.acknowledgement && files.length > 0 && othersIn(values).every(Boolean),
    isUpToDate: lists.isUpToDate,
    // Looks at typed texts alone; ticks and the declaration have no say in this rule. A text for
    // "others" counts just while its section asks for it.
    isBegun: values => [...sections.map(({ notes }) => values[notes]), ...othersIn(values)].some(Boolean),
    // The choices are passed in the order of `sections`, one entry for each, so they can be
    // matched by position.
    updatedData: values =>
      form.updatedData(
        values,
        sections.map(section => chosenIn(section, optionsOf(section), values)),
      ),
  };
  const enquiry = useEnquiry(opened, rules);

  // Placed either inside its section or, with `hasNotesLast`, after the upload. The key is needed
  // in the second case, where the fields are siblings from a `map`.
  const notesOf = ({ notes }: (typeof sections)[number]) => (
    <CustomTextInputWithCount
      key={notes}
      isOptional
      value={enquiry.values[notes]}
      handleChange={text => enquiry.set(notes, text)}
    />
  );

  // One list that has arrived or failed is enough to show the form; a section still waiting then
  // shows its own state.
  const isLoading = sections.every(section => lists.listOf(section).state === 'loading');
  return (
    <EnquiryPage title="Update of Medical Records" enquiry={enquiry} hidesSubmit={form.hidesSubmit}>
      {isLoading ? (
        <FlatListLoader isVisible />
      ) : (
        <>
          {sections.map(section => (
            <MedicalSection key={section.category} section={section} lists={lists} enquiry={enquiry}>
              {!form.hasNotesLast && notesOf(section)}
            </MedicalSection>
          ))}
          <FileUpload enquiry={enquiry} isMandatory={form.isUploadMarked} />
          {form.hasNotesLast && sections.map(notesOf)}
          <Declaration
            text="I declare that the information and document(s) submitted is/are true and accurate."
            problem="Declaration Required"
            enquiry={enquiry}
          />
        </>
      )}
    </EnquiryPage>
  );
}
