/*
 * Draws one block for each child of the parent, with a tick box, a relationship, a free text for
 * "Others" and a validity. No access data is kept here: each change goes to onChange as a function
 * that turns the held access into the next one, and the new value comes back through props. The
 * only local state is the ID of the child whose dates are being edited, which opens the one date
 * selector that all blocks share.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getChildName } from '../../../core/children';
import { AppConstants } from '../../../core/constants/app';
import { formatDate } from '../../../core/dates';
import { t } from '../../../i18n/t';
import { DateRange } from '../../../kit/calendar/DateRange';
import { DateSelector } from '../../../kit/calendar/DateSelector';
import { Checkbox } from '../../../kit/forms/Checkbox';
import { OVDropdown } from '../../../kit/forms/OVDropdown';
import { baseStyles, SharedConfig } from '../../../kit/theme';
import { useAppSelector } from '../../../state/store';
import { today, OTHER_CODE } from '../relations';
import { toggleChild, toOptions, withRelationship, withValidity, type GuardianAccess } from '../wizard';
import { Input, Labelled } from './Field';

interface ChildAccessProps {
  access: GuardianAccess;
  /**
   * Takes a function and not a finished value, so that the owner can apply each change to what it
   * holds at that moment and not to the access of an older render.
   */
  onChange: (change: (held: GuardianAccess) => GuardianAccess) => void;
  /** Offers one validity for all children. */
  allowMultiple?: boolean;
  /** Says where a ticked child has no relationship yet. */
  showMissing?: boolean;
  /** What the parent has called "Others" before, to come back with that choice. */
  storedText?: (childId: number) => string | undefined;
  /** The children whose "Others" has no name, once that is to be said. */
  unnamed?: number[];
}

/**
 * A day such as 3 May 2025 reads 03/05/2025. An empty result becomes undefined, so DateRange is
 * given no date instead of an empty text.
 */
const shown = (day?: string) => formatDate(day, 'DD/MM/YYYY') || undefined;

/** Each of the parent's children: whether the guardian may bring and fetch it, as what, and until when. */
export function ChildAccess({ access, onChange, storedText, unnamed = [], ...props }: ChildAccessProps) {
  const childList = useAppSelector(state => state.childList);
  const options = toOptions(useAppSelector(state => state.guardian.relationshipOptions) ?? []);
  // Undefined means that the selector is closed. The tests compare with undefined and not for
  // truthiness, so a child with ID 0 would open it as well.
  const [edited, setEdited] = useState<number>();
  // Also undefined for a child that has no validity yet. The selector then starts from today,
  // without an end and as indefinite; it opens as a range only if both dates are held.
  const validity = edited === undefined ? undefined : access.validity[edited];
  const close = () => setEdited(undefined);

  return (
    <>
      {childList.map(relation => {
        const { ID } = relation.child;
        // Looked up whether or not the child is ticked, so a relationship can be chosen first.
        // With showMissing, only a ticked child without one is marked.
        const chosen = access.relationships[ID];
        const isTicked = access.selectedChildId.includes(ID);
        const { fromDate, toDate } = access.validity[ID] ?? {};
        return (
          <View key={ID} role="group" aria-label={getChildName(relation)} style={styles.child}>
            <Checkbox
              label={getChildName(relation)}
              isChecked={isTicked}
              iconColor={SharedConfig.Colors.primaryTextColor}
              iconSize={20}
              onChecked={() => onChange(held => toggleChild(held, ID))}
            />
            <Labelled
              label={t('common.guardianRelationshipWithChild')}
              isMandatory
              problem={
                props.showMissing && isTicked && !chosen ? 'accountAndSettings.requiredField' : undefined
              }
            >
              <OVDropdown
                options={options}
                selectedOption={options.find(option => option.ID === chosen?.ID) ?? chosen}
                placeholder={t('common.chooseOne')}
                placeHolderasText
                handleChange={option => {
                  // Only "Others" brings back an earlier text; any other choice clears it to
                  // undefined. Undefined is not the same as an empty text here: with showMissing,
                  // the field is marked once its text has been typed and emptied again, while a
                  // choice that never had a text is marked only through unnamed.
                  const otherRelation = option.code === OTHER_CODE ? storedText?.(ID) : undefined;
                  onChange(held => withRelationship(held, ID, { ...option, otherRelation }));
                }}
              />
            </Labelled>
            {chosen?.code === OTHER_CODE && (
              <Labelled
                label={t('accountAndSettings.othersPleaseSpecify')}
                isMandatory
                problem={
                  unnamed.includes(ID) || (props.showMissing && chosen.otherRelation === '')
                    ? 'common.required'
                    : undefined
                }
              >
                <Input
                  aria-label={t('accountAndSettings.othersPleaseSpecify')}
                  maxLength={50}
                  value={chosen.otherRelation ?? ''}
                  onChangeText={otherRelation =>
                    onChange(held => withRelationship(held, ID, { ...chosen, otherRelation }))
                  }
                />
              </Labelled>
            )}
            <DateRange
              title={t('common.setValidityDate')}
              desc={t('common.GuardianCheckinCheckout')}
              translation={t}
              fromDate={shown(fromDate)}
              toDate={shown(toDate)}
              childId={ID}
              callBack={setEdited}
            />
          </View>
        );
      })}
      {edited !== undefined && (
        <DateSelector
          modalVisible
          modalBackground
          title={t('common.validityDate')}
          subTitle={t('common.guardianValidityTitle')}
          allowMultiple={props.allowMultiple && childList.length > 1}
          data={{
            fromDate: validity ? validity.fromDate : today(),
            toDate: validity?.toDate,
            type: validity?.fromDate && validity.toDate ? AppConstants.DATE_RANGE : AppConstants.INDEFINITE,
          }}
          primaryClick={({ fromDate, toDate, applyToAll }) => {
            // Applying to all covers the whole list, ticked or not. With children 7 and 9 and 9
            // being edited, the IDs are [7, 9], or else just [9].
            const ids = applyToAll ? childList.map(({ child }) => child.ID) : [edited];
            onChange(held => withValidity(held, ids, { fromDate, toDate }));
          }}
          closeModal={close}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  child: { gap: 15, paddingBottom: 20, borderBottomWidth: 1, borderBottomColor: baseStyles.platinumColor },
});
