/*
 * Lists the class resources by section and lets a parent open a PDF, save one file or save a whole
 * section. Each resource is reduced to an address and its stored address, the form useDocuments
 * works with. Both opening and saving first exchange that pair for a serving address, and neither
 * goes on without one.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Header } from '../../../frame/Header';
import { useParams } from '../../../frame/useParams';
import { t } from '../../../i18n/t';
import { InfoBox } from '../../../kit/cards/InfoBox';
import { PagedList } from '../../../kit/lists/PagedList';
import { goBack } from '../../../kit/NavigationUtils';
import { ToastMessage } from '../../../kit/notices/ToastMessage';
import { ResourceSection } from '../../../kit/resources/ResourceSection';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import type { ClassResourceSection } from '../types';
import { useDocuments } from './useDocuments';
import { useResources } from './useResources';

/**
 * A section without resources yields an empty list. The order of the data is kept, and the stored
 * address serves both as the key for a fresh address and, when saving, as the source of the file's
 * name.
 */
const documentsOf = ({ classResources }: ClassResourceSection) =>
  (classResources?.data ?? []).map(({ uRL = '', preSignedUrl = '' }) => ({
    address: preSignedUrl,
    stored: uRL,
  }));

/** Files for parents, by section. */
export default function Resources() {
  const navigation = useNavigation();
  const { goBack: toMenu } = useParams<'Resources'>();
  const page = useResources();
  // Renamed so that the handler below can call its result serving. The true passed to save on this
  // screen names the files after their stored addresses.
  const { toast, save, serving: toServing } = useDocuments();
  return (
    <View style={styles.page}>
      <Header routeName={t('common.classResources')} backButton={toMenu ?? (() => goBack(navigation))} />
      <InfoBox title={t('common.classLevel')} desc={page.classLevel} style={styles.level} />
      <PagedList
        data={page.data ?? []}
        keyExtractor={(_, at) => `section-${at}`}
        renderItem={({ item }) => (
          <ResourceSection
            resourceData={item}
            pdfViewHandler={async (address, name) => {
              // The section hands back only an address, so the stored one is found again by
              // comparing. If none matches, the address goes on alone, without a key.
              const file = documentsOf(item).find(each => each.address === address) ?? { address };
              // Undefined when no serving address could be had; the file is then not opened.
              const serving = await toServing(file);
              // The fresh address replaces the listed one, while the stored one is kept. A null
              // name becomes undefined.
              if (serving !== undefined) page.openFile({ ...file, address: serving }, name ?? undefined);
            }}
            pdfDownloadAction={(address, stored) => void save([{ address, stored }], true)}
            sectionActionLists={[
              { text: t('common.downloadAllLabel'), onClickCB: () => void save(documentsOf(item), true) },
            ]}
            containerStyle={styles.section}
          />
        )}
        paging={page}
      />
      {toast && <ToastMessage {...toast} />}
    </View>
  );
}

/**
 * The grey page shows through the top margin of each section and so separates them.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: baseStylesV2.baseColor.neutral.lightestGrey },
  level: {
    padding: 16,
    backgroundColor: 'white',
    borderBottomWidth: 1,
    borderBottomColor: baseStyles.platinumColor,
  },
  section: { marginTop: 10 },
});
