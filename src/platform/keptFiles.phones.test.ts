/*
 * Runs `forgetKeptFiles` and `forgetOldFiles` against a phone whose files are entries in memory: a
 * test puts paths into `phone.files`, calls one of them and compares the paths that remain. The
 * folders to fill come from `places`, for the platform that the run is for.
 */
import { readFileSync } from 'node:fs';
import { Platform } from 'react-native';
import { phone } from './fakePhoneFiles';
import { forgetKeptFiles, forgetOldFiles } from './keptFiles';

// Hands out the very module that `phone` comes from, so both sides see the same files.
jest.mock('react-native-blob-util', () => jest.requireActual('./fakePhoneFiles'));
// `forgetKeptFiles` rethrows a step that fails, so both of these must succeed.
jest.mock('expo-image', () => ({
  Image: { clearMemoryCache: async () => true, clearDiskCache: async () => true },
}));

/** Where the packages write, and the place in their own sources that says so. */
const places = {
  ios: [
    ['/app/tmp/react-native-image-crop-picker', 'react-native-image-crop-picker/ios/src/ImageCropPicker.mm'],
    ['/app/Library/Caches/ExpoAudio', 'expo-audio/ios/AudioUtils.swift'],
    ['/app/Library/Caches/DocumentPicker', 'expo-document-picker/ios/DocumentPickerModule.swift'],
  ],
  android: [
    [
      '/data/app/cache/react-native-image-crop-picker',
      'react-native-image-crop-picker/android/src/main/java/com/reactnative/ivpusic/imagepicker/ImageCropPicker.java',
    ],
    [
      '/sdcard/app/cache/temp',
      'react-native-image-crop-picker/android/src/main/java/com/reactnative/ivpusic/imagepicker/ImageCropPicker.java',
    ],
    ['/data/app/cache/Audio', 'expo-audio/android/src/main/java/expo/modules/audio/AudioRecorder.kt'],
    [
      '/data/app/cache/DocumentPicker',
      'expo-document-picker/android/src/main/java/expo/modules/documentpicker/DocumentPickerModule.kt',
    ],
  ],
}[Platform.OS as 'ios' | 'android'];

test('a sign-out leaves no picture, document or recording of the parent, and what others keep', async () => {
  const cache = Platform.OS === 'ios' ? '/app/Library/Caches' : '/data/app/cache';
  const others = [`${cache}/WebView/index`, `${cache}/chat/chat.crc`];
  for (const [folder, source] of places) {
    // Fails when an update of a package no longer names the folder, for instance `ExpoAudio`,
    // which `FOLDERS` would then miss.
    expect(readFileSync(`node_modules/${source}`, 'utf8')).toContain(folder.split('/').pop());
    phone.files.set(`${folder}/card.jpg`, '');
  }
  if (Platform.OS === 'android') phone.files.set('/sdcard/app/files/Pictures/image-1.jpg', '');
  // The first goes by its ending, the second with its whole folder; the others match neither rule.
  [`${cache}/0a1b.pdf`, `${cache}/Passing/1-1/Fees.pdf`, ...others].forEach(path =>
    phone.files.set(path, ''),
  );
  await forgetKeptFiles();
  expect([...phone.files.keys()]).toEqual(others);
  // Signing out a second time finds nothing, and that is no failure.
  await forgetKeptFiles();
});

test('what was sent or only chosen goes a week later, and nothing that can still be sent again', async () => {
  // The other test leaves files that `forgetOldFiles` doesn't touch, and they would spoil the
  // comparison below.
  phone.files.clear();
  const week = 7 * 24 * 60 * 60_000;
  for (const [folder] of places) {
    // One is a second past the week, the other a minute short of it, which leaves room for the
    // time that passes before `forgetOldFiles` reads the clock.
    for (const [name, age] of Object.entries({ old: week + 1000, new: week - 60_000 })) {
      phone.files.set(`${folder}/${name}`, '');
      phone.written.set(`${folder}/${name}`, Date.now() - age);
    }
  }
  await forgetOldFiles();
  expect([...phone.files.keys()]).toEqual(places.map(([folder]) => `${folder}/new`));
});
