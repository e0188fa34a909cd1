/*
 * Tells which media services are in use, from one school setting, read while the screen has focus,
 * and two feature flags.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { FEATURE_FLAGS } from '../../core/constants/app';
import { useFeatureFlag } from '../../core/useFeatureFlag';
import { followSettings, getValueByKey } from '../../core/schoolConfig';
import { checkIfJson } from '../../core/text';
import type { MediaService } from './mediaUrls';

/** A change of the school's setting takes effect the next time that the screen is opened. */
export function useMediaService(): MediaService {
  // Stays false until the setting has been read, so the first render treats the image service as
  // off.
  const [isImageServiceEnabled, setEnabled] = useState(false);
  // The result of `followSettings` is returned on purpose: `useFocusEffect` runs a returned
  // function when the screen loses focus. The empty dependency list keeps the effect from starting
  // over on each render.
  useFocusEffect(
    useCallback(
      () =>
        followSettings(async () =>
          setEnabled(!!checkIfJson(await getValueByKey(FEATURE_FLAGS.IMAGE_SERVICE_ENABLED))),
        ),
      [],
    ),
  );
  const classOps = useFeatureFlag(FEATURE_FLAGS.MS_PHASE_2B_CLASS_ACTIVITY_DISABLED);
  const imageService = useFeatureFlag(FEATURE_FLAGS.MS_IMAGE_SERVICE_DISABLED);
  // The flags disable, so one 'on' is enough for false; other treatments leave the service in use.
  const isServiceMedia = classOps.treatment !== 'on' && imageService.treatment !== 'on';
  return useMemo(() => ({ isImageServiceEnabled, isServiceMedia }), [isImageServiceEnabled, isServiceMedia]);
}
