/*
 * Checks that each listed set in `glyphs` agrees with its icon font's own map, which may hold more
 * glyphs than the set.
 */
import { glyphs } from './glyphs';

const maps = '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps';

test.each([
  ['material', 'MaterialIcons'],
  ['community', 'MaterialCommunityIcons'],
  ['ant', 'AntDesign'],
  ['feather', 'Feather'],
  ['ion', 'Ionicons'],
  ['awesome', 'FontAwesome'],
  ['entypo', 'Entypo'],
] as const)('the glyphs of %s are those of its font', (set, file) => {
  expect(jest.requireActual(`${maps}/${file}.json`)).toMatchObject(glyphs[set]);
});
