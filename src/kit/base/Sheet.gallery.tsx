/*
 * Three buttons open three sheets: a form with a delayed save, a tall one with a single field, and
 * one with sixty lines that has to scroll. One state names the sheet that is shown, so two are
 * never open together.
 */
import { useState } from 'react';
import { CommonButton } from '../buttons/CommonButton';
import { TextField } from '../forms/TextField';
import type { GalleryEntry } from '../gallery';
import { StyledText } from '../StyledText';
import { Sheet } from './Sheet';
import { useOnce } from './useOnce';

const States: GalleryEntry['States'] = ({ log }) => {
  const [shown, setShown] = useState('');
  // Names no sheet, and so serves whichever is open.
  const close = () => setShown('');
  // The sheet stays open for half a second after the press, and SEND is disabled while `isSaving`
  // is set.
  const [save, isSaving] = useOnce(async () => {
    log('save');
    await new Promise(resolve => setTimeout(resolve, 500));
    close();
  });
  // The tall sheet takes no tap outside, and the long one has neither arrow nor footer; the back
  // key closes each of the three.
  return (
    <>
      <CommonButton type="secondary" name="Form" handleClick={() => setShown('form')} />
      <CommonButton type="secondary" name="Long" handleClick={() => setShown('long')} />
      <CommonButton type="secondary" name="Tall" handleClick={() => setShown('tall')} />
      <Sheet
        visible={shown === 'form'}
        title="Add a note"
        onBack={close}
        onTapOutside={close}
        onArrow={close}
        footer={<CommonButton type="primary" name="SEND" disabled={isSaving} handleClick={save} />}
      >
        <TextField label="Note" multiline />
      </Sheet>
      <Sheet
        visible={shown === 'tall'}
        isTall
        title="Filters"
        onBack={close}
        onArrow={close}
        footer={<CommonButton type="primary" name="APPLY" handleClick={close} />}
      >
        <TextField label="From" />
      </Sheet>
      <Sheet visible={shown === 'long'} title="All children" onBack={close} onTapOutside={close}>
        {Array.from({ length: 60 }, (_, at) => (
          <StyledText h4 key={at}>
            Child {at + 1}
          </StyledText>
        ))}
      </Sheet>
    </>
  );
};

export default { name: 'Sheet', States } satisfies GalleryEntry;
