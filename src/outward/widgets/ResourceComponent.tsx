/*
 * Renders the files of a class as a post with one row for each file shown. The kind that `linkOf`
 * finds decides what a press does: a picture opens in a modal over the post, a PDF goes to the
 * viewer's route, and the rest is handed to the system. The same kind picks the save function
 * behind the arrow. The address of the picture being viewed is held here, and the modal is open
 * for as long as it is set.
 */
import { useState } from 'react';
import { Linking, StyleSheet, View } from 'react-native';
import type { Translate } from '../../i18n/t';
import { ImageViewModal } from './ImageViewModal';
import { useDownloads } from './useDownloads';
import { PostActivity, type PostData } from '../../post-activity/PostActivity';
import { dayOf } from './dayOf';
import { linkOf, type FileLink, type ResourceFile } from './resourceFile';
import { ResourceFileRow } from './ResourceFileRow';

interface ResourceComponentProps {
  data: {
    resourceData: PostData & {
      sectionExpiryDate?: string | null;
      classResources?: ResourceFile[] | null;
    };
  };
  t: Translate;
  navigation: { navigate: (route: string, params?: object) => void };
}

/**
 * Counted from the end of the list, with the order kept: of five files the third, fourth and fifth
 * appear.
 */
const SHOWN = 3;

/** Files that a class shares, as a post. */
export function ResourceComponent({ data: { resourceData }, t, navigation }: ResourceComponentProps) {
  const [picture, setPicture] = useState<string>();
  const { savePicture, saveDocument, toast } = useDownloads(t, 0);

  const view = ({ kind, address }: FileLink, { filename }: ResourceFile) => {
    if (kind === 'picture') return setPicture(address);
    // Takes texts, tables, slides and files of no known kind. The catch keeps a refused address
    // from becoming an unhandled rejection.
    if (kind !== 'pdf') return void Linking.openURL(address).catch(() => {});
    navigation.navigate('PDFViewer', {
      showTabBar: false,
      documentData: { documentUri: address, documentName: filename },
      backNavigation: 'Home',
    });
  };
  // A kind that is missing here has no save function, which leaves its arrow disabled.
  const saves: Partial<Record<string, typeof savePicture>> = { picture: savePicture, pdf: saveDocument };

  return (
    <View>
      <PostActivity
        postData={resourceData}
        componentType="RESOURCES"
        showStatus={false}
        showLikeCount={false}
        sectionExpiryDate={dayOf(resourceData.sectionExpiryDate)}
        t={t}
        extraContent={
          <View style={styles.files}>
            {resourceData.classResources?.slice(-SHOWN).map((file, at) => {
              const link = linkOf(file);
              const save = saves[link?.kind ?? ''];
              return (
                <ResourceFileRow
                  key={at}
                  t={t}
                  file={file}
                  link={link}
                  onView={link && (() => view(link, file))}
                  onDownload={link && save && (() => void save(link.address))}
                />
              );
            })}
          </View>
        }
      />
      <ImageViewModal
        t={t}
        imageArray={[{ url: picture }]}
        modalVissible={!!picture}
        modalClose={() => setPicture(undefined)}
      />
      {toast}
    </View>
  );
}

const styles = StyleSheet.create({ files: { marginTop: 8 } });
