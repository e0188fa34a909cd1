import { StyleSheet, View } from 'react-native';
import { Touch } from '../../../kit/base/Touch';
import { usePause } from './usePause';
import { Icon } from '../../../kit/Icon';
import { goBack } from '../../../kit/NavigationUtils';
import { baseStyles, scaledHeight, SharedConfig } from '../../../kit/theme';
import { SearchBar } from './SearchBar';

export interface SearchHeaderProps {
  handleChangeTextCallback: (text: string) => void;
  /** Reports once typing pauses, not each change. */
  isUsingDebounce?: boolean;
  navigation: Parameters<typeof goBack>[0];
}

/** The top of a search screen. Who leaves it searches for nothing any more. */
export function SearchHeader(props: SearchHeaderProps) {
  const { handleChangeTextCallback, isUsingDebounce, navigation } = props;
  // The pause is kept here and not in the bar, so that the way back can end it.
  const [reportLater, forget] = usePause(handleChangeTextCallback);
  const handleBackPress = () => {
    forget();
    handleChangeTextCallback('');
    goBack(navigation);
  };
  return (
    <View style={[styles.header, { backgroundColor: SharedConfig.Colors.primaryColor }]}>
      <Touch label="Back" onPress={handleBackPress} style={styles.back}>
        <Icon set="material" name="arrow-back" size={30} color={baseStyles.white} />
      </Touch>
      <View style={styles.box}>
        <SearchBar handleChangeTextCallback={isUsingDebounce ? reportLater : handleChangeTextCallback} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', height: scaledHeight(0.13 * 680) },
  back: { width: '10%', alignItems: 'center' },
  box: { width: '90%', alignItems: 'center' },
});
