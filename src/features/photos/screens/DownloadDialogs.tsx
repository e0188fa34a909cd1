/*
 * Renders the two dialogs of a download: first whether to save everything or a selection, later
 * whether to go ahead. Both are driven by the `Download` object, the first by `isAsking` and the
 * second by the step 'confirming', so they open and close through its state and not by themselves.
 * Cancelling differs: the first calls `close`, the second `keepChoosing`.
 */
import { StyleSheet, View } from 'react-native';
import { AppConstants } from '../../../core/constants/app';
import { t } from '../../../i18n/t';
import { RadioButton } from '../../../kit/base/RadioButton';
import { FlatListLoader } from '../../../kit/lists/FlatListLoader';
import { ModalCard } from '../../../kit/notices/ModalCard';
import { StyledTextV2 } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2, SharedConfig } from '../../../kit/theme';
import type { Download } from './useDownload';

const { ALL, INDIVIDUAL } = AppConstants;

/**
 * `labels` is keyed by the values of the two constants, so a caller writes them as computed keys
 * and the compiler reports a missing one.
 */
interface Props {
  download: Download<any>;
  /** What the two options are called. */
  labels: { [INDIVIDUAL]: string; [ALL]: string };
  /**
   * `title` and `desc` belong to the second dialog; the first takes its title from the shared
   * texts.
   */
  title: string;
  desc: string;
}

/** "All or some?", and once they are chosen, "Really?". */
export function DownloadDialogs({ download, labels, title, desc }: Props) {
  // While the step is 'waiting', the options are locked and a loader shows, so the answer can't
  // change under a running `confirmOption`. `void` marks its promise, and that of `save`, as
  // deliberately not awaited.
  return (
    <>
      <ModalCard
        modalVisible={download.isAsking}
        title={t('photoAlbum.downloadOptions')}
        cancelButton={t('common.cancel')}
        confirmButton={t('common.confirm')}
        cancelTextStyle={[styles.button, { color: SharedConfig.Colors.primaryTextColor }]}
        confirmTextStyle={styles.confirm}
        contentContainerStyle={styles.card}
        // It closes once the photos are known.
        hasPrimaryClickValidation
        primaryClick={() => void download.confirmOption()}
        handleModal={download.close}
      >
        <View role="radiogroup" aria-label={t('photoAlbum.downloadOptions')} style={styles.options}>
          {([INDIVIDUAL, ALL] as const).map(option => (
            <RadioButton
              key={option}
              label={labels[option]}
              isChecked={download.option === option}
              onChecked={() => download.setOption(option)}
              disabled={download.step === 'waiting'}
              style={styles.option}
            />
          ))}
        </View>
        <FlatListLoader isVisible={download.step === 'waiting'} style={styles.loader} />
      </ModalCard>

      <ModalCard
        modalVisible={download.step === 'confirming'}
        modalBackground
        title={title}
        desc={desc}
        cancelButton={t('common.cancel')}
        confirmButton={t('common.confirm')}
        confirmTextStyle={styles.confirm}
        contentContainerStyle={styles.card}
        hasPrimaryClickValidation
        primaryClick={() => void download.save()}
        handleModal={download.keepChoosing}
      >
        <StyledTextV2 h8 style={styles.note}>
          {t('photoAlbum.albumDownloadMsg')}
        </StyledTextV2>
      </ModalCard>
    </>
  );
}

/**
 * `card` and `confirm` serve both dialogs, so a change to them shows in each.
 */
const styles = StyleSheet.create({
  card: { borderRadius: baseStyles.borderRadius6 },
  options: { marginVertical: 12 },
  option: { minHeight: 44 },
  loader: { marginVertical: 0 },
  button: { fontSize: baseStylesV2.fontSize.size16 },
  confirm: baseStylesV2.font.h6,
  note: { color: baseStylesV2.baseColor.status.draft, marginBottom: 10 },
});
