/*
 * Checks that the update window keeps its message and its download link after the owner's version
 * data is gone.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import * as device from '../../platform/device';
import { ForceUpdateModal } from './ForceUpdateModal';

test('the window keeps its words and its way on, though the owner forgets the version', async () => {
  const newest = {
    version: '99.0.0',
    minSupportVersion: '99.0.0',
    message: 'Please update.',
    downloadURL: 'market://details?id=parents',
  };
  // Below the minimum of 99.0.0, so the check opens the window.
  jest.spyOn(device, 'getAppVersion').mockReturnValue('1.0.0');
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  // Even with a "no" from here the press must reach `openURL`.
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(false);
  const check = async () => ({ data: { getLatestMobileVersion: newest } });
  render(<ForceUpdateModal checkMobileVersion={check} mobileVersion={newest} />);
  await screen.findByText('Please update.');
  // Neither form holds a value, so neither may replace the version that the window has kept.
  for (const forgotten of [{}, undefined]) {
    screen.rerender(<ForceUpdateModal checkMobileVersion={check} mobileVersion={forgotten} />);
    expect(screen.getByText('Please update.')).toBeTruthy();
  }
  await act(async () => void fireEvent.press(screen.getByText('CONFIRM')));
  expect(open).toHaveBeenCalledWith(newest.downloadURL);
});
