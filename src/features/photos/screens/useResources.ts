import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Linking } from 'react-native';
import { AppConstants } from '../../../core/constants/app';
import type { ChildRelation } from '../../../core/types';
import { useGuard } from '../../../frame/useGuard';
import { fetchChildDetail } from '../../../state/coreActions';
import { activeChild } from '../../../state/selectors';
import { useAppDispatch, useAppSelector } from '../../../state/store';
import { useLoaded } from '../../../state/useLoaded';
import { findAllClassResources } from '../actions/findAllClassResources';
import type { StoredDocument } from './useDocuments';

/** The files that the active child's class shares. */
export function useResources() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const mayView = useGuard('Resources.view');
  const child = useAppSelector(activeChild);
  const relations: ChildRelation[] = useAppSelector(state => state.childList);
  const detail = useAppSelector(state => state.childDetails.data?.childByID);
  const { allClassResources: data, owner } = useAppSelector(state => state.allClassResources);

  const centre = relations.find(relation => relation.child.ID === child)?.child.currentLevel?.fkCentre;
  useEffect(() => {
    if (mayView && child && centre) void dispatch(fetchChildDetail(child, centre));
  }, [dispatch, mayView, child, centre]);

  const sections = useLoaded({
    owner: mayView && child ? { child } : undefined,
    held: { data, owner },
    load: async page => (child ? dispatch(findAllClassResources(child, page)) : undefined),
    perPage: AppConstants.RESOURCE_PERPAGE,
    // Asked for at each visit: the addresses of the files run out.
    isFresh: () => false,
  });

  return {
    ...sections,
    classLevel: (detail?.ID === child && detail?.currentClass?.class?.label) || '',

    /** A PDF opens in the app, any other file outside of it. */
    openFile({ address: documentUri, stored }: StoredDocument, documentName?: string) {
      // Its address may have come after the parent has gone elsewhere, or to another child.
      const now = dispatch((_, getState) => activeChild(getState()));
      if (!navigation.isFocused() || now !== child) return;
      if (!documentUri || documentUri.includes('.pdf')) {
        const documentData = { documentUri, documentName, stored };
        navigation.navigate('PDFViewer', { showTabBar: false, documentData });
      } else if (/^https?:/i.test(documentUri)) {
        void Linking.openURL(documentUri).catch(() => {});
      }
    },
  };
}
