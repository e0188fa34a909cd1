/*
 * Shows the alert in four states for the gallery, with a button for each. The chosen example is
 * kept in `alert`: the alert is visible while one is set, and its hide call clears it.
 */
import { useState } from 'react';
import { CommonButton } from '../buttons/CommonButton';
import type { GalleryEntry } from '../gallery';
import { CustomAlert, type CustomAlertParam } from './CustomAlert';

const States: GalleryEntry['States'] = ({ log }) => {
  const [alert, setAlert] = useState<CustomAlertParam>();
  const examples: Record<string, CustomAlertParam> = {
    'One button': { desc: 'Your code has expired. Please scan the one at the door again.' },
    'Then another': {
      title: 'Check out Ann?',
      desc: 'She goes home with you now.',
      cancelButtonText: 'CANCEL',
      primaryButtonText: 'CHECK OUT',
      // The alert asks its owner to hide it first and runs this afterwards, so 'Goodbye, Ann' is
      // set after the clearing and stays. The other way round it would be wiped at once.
      primaryButtonCallback: () => setAlert({ title: 'Goodbye, Ann' }),
    },
    Terms: { isEventTandC: true, title: 'Terms', desc: 'Parents come along.\n'.repeat(60) },
    Disabled: { customDisable: true, title: 'Nothing to save', cancelButtonCallback: () => log('cancelled') },
  };
  return (
    <>
      {Object.entries(examples).map(([name, example]) => (
        <CommonButton key={name} type="secondary" name={name} handleClick={() => setAlert(example)} />
      ))}
      <CustomAlert
        isVisible={!!alert}
        customAlertParam={alert ?? {}}
        showCustomAlert={(isVisible, param) => {
          log('showCustomAlert', [isVisible, param]);
          // The arguments are only logged: the alert calls this with false and an empty param.
          setAlert(undefined);
        }}
      />
    </>
  );
};

export default { name: 'CustomAlert', States } satisfies GalleryEntry;
