/*
 * Takes a code in single-character boxes. Each change goes through `typeInBox`; `change` stores
 * the boxes it returns, moves the focus and hands the same boxes to `submit`. That waits for a
 * full code, awaits `onOtpSubmit`, then clears the boxes and returns to the first. `inputs` holds
 * the mounted fields, so that the focus can be moved.
 */
import { useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { baseStyles, baseStylesV2 } from '../theme';
import { BOXES, typeInBox } from './otpEntry';

const empty: readonly string[] = Array(BOXES).fill('');

/** Six boxes that hand over their code as soon as all are filled, and empty themselves whatever comes of it. */
export function OtpComp({ onOtpSubmit }: { onOtpSubmit?: (code: string) => unknown }) {
  const [boxes, setBoxes] = useState(empty);
  const inputs = useRef<(TextInput | null)[]>([]);
  // A ref and not state, so that a second call sees it at once: the last character and the
  // keyboard's submit key may both arrive before a new render.
  const isChecking = useRef(false);

  const submit = async (entered: readonly string[]) => {
    const code = entered.join('');
    // A box holds at most one character, so a length of 6 means that none is empty.
    if (!onOtpSubmit || code.length !== BOXES || isChecking.current) return;
    isChecking.current = true;
    try {
      await onOtpSubmit(code);
    } catch {
      // The caller shows what went wrong.
    } finally {
      isChecking.current = false;
      setBoxes(empty);
      inputs.current[0]?.focus();
    }
  };

  const change = (at: number, text: string) => {
    const next = typeInBox(boxes, at, text);
    setBoxes(next.boxes);
    if (next.focus !== at) inputs.current[next.focus]?.focus();
    // Must take `next.boxes`: `boxes` is still that of the last render here and lacks the new
    // character.
    void submit(next.boxes);
  };

  return (
    <View style={styles.row}>
      {boxes.map((character, at) => (
        <TextInput
          allowFontScaling={false}
          key={at}
          ref={input => void (inputs.current[at] = input)}
          aria-label={`Character ${at + 1} of ${BOXES}`}
          value={character}
          autoComplete="one-time-code"
          keyboardType="phone-pad"
          selectTextOnFocus
          submitBehavior="submit"
          onChangeText={text => change(at, text)}
          onKeyPress={event => {
            // An empty box has nothing to delete, so Backspace moves to the box before it.
            // `selectTextOnFocus` selects the character there, and the next Backspace deletes it.
            // Before the first box there is no input, and nothing moves.
            if (event.nativeEvent.key !== 'Backspace' || character) return;
            // A browser would already delete in the box that takes the focus here.
            event.preventDefault();
            inputs.current[at - 1]?.focus();
          }}
          onSubmitEditing={() => submit(boxes)}
          style={[styles.box, { borderColor: character ? baseStyles.darkBlue : baseStyles.borderColor }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 10 },
  box: {
    width: 50,
    height: 65,
    flexShrink: 1,
    // A browser's field would keep its own width.
    minWidth: 0,
    borderWidth: 0.5,
    borderRadius: 5,
    textAlign: 'center',
    fontFamily: baseStyles.latoRegular,
    fontSize: baseStylesV2.fontSize.size26,
    color: baseStylesV2.baseColor.neutral.darkestGrey,
  },
});
