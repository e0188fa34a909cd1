import { useDispatch, useSelector } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore, type Store } from 'redux';
import { persistReducer, persistStore, type Persistor } from 'redux-persist';
import type { Action } from '../core/action';
import type { Dispatch } from '../core/types';
import { debounce, dropLateReplies, storeToken, thunk } from './middleware';
import { sliceStorage } from './persistence';
import { rootReducer, type RootState } from './reducer';

export type { RootState };

declare module '../core/types' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type
  interface AppState extends RootState {}
}

const config = {
  key: 'root',
  keyPrefix: '',
  storage: sliceStorage as any,
  serialize: false,
  deserialize: false,
  // A slow phone's restore would otherwise be given up, and the stored copy overwritten with nothing.
  timeout: 0,
};

export const store = createStore(
  persistReducer(config, rootReducer as any) as any,
  applyMiddleware(debounce, thunk, dropLateReplies, storeToken),
) as unknown as Omit<Store<RootState, Action>, 'dispatch'> & { dispatch: Dispatch };

let persistor: Persistor;

/** Resolves once the last run's data are back in the store, or there are none. */
export const restored = new Promise<void>(resolve => {
  persistor = persistStore(store as unknown as Store, null, resolve);
});

/** Resolves once the device holds what the store holds now. */
export const saved = (): Promise<unknown> => persistor.flush();

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch.withTypes<Dispatch>();
