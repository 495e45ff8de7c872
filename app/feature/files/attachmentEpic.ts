import {
  debounceTime,
  defer,
  exhaustMap,
  filter,
  ignoreElements,
  mergeMap,
  of,
  switchMap,
  takeUntil,
  throttleTime,
} from 'rxjs';
import * as User from '@/base/account/selectors';
import { showInfo } from '@/base/alerts/actions';
import { whileBusy } from '@/base/busy/whileBusy';
import { sendChange } from '@/base/effects/change';
import { checkConnectionBefore } from '@/base/effects/checkConnection';
import { combineEpics, ofAction, type Action } from '@/base/effects/epic';
import { orFail } from '@/base/effects/orFail';
import { clearData } from '@/core/actions';
import { SystemLimit } from '@/core/systemLimit';
import { loadPages } from '@/base/pagedList/loadPages';
import { menuClose } from '@/feature/calendar/actions';
import { getUserProfiles } from '@/feature/profile/actions';
import { attachmentsInView } from '@/navigation/overlays';
import { pickDocument } from '@/platform/documentPicker';
import { toPath } from '@/platform/files/address';
import { openFile } from '@/platform/fileViewer';
import type { AppEpic } from '@/root/types';
import { InfoBlock } from '@/ui/components/overlay/infoBlock';
import { attachment as texts } from '@/ui/texts/activity';
import { dialogs } from '@/ui/texts/dialogs';
import * as actions from './actions';
import { documentTypes, getLocationPathForDownload, typeOfDocument } from './localFiles';
import { busyFiles, busyOpening, findUnknownAuthors } from './attachments';

/** One list is on screen: that of the client whose files were asked for last. */
const load = loadPages({
  on: [actions.getAttachmentList],
  wish: ({ payload }) => ({ query: payload.id, start: 0, isChanged: true }),
  name: ({ query }) => busyFiles(query),
  ask: ({ query }, { fileService }) => fileService.getList$('userAttachment', query),
  arrived({ files }, { query }, { userProfile }) {
    const newestFirst = [...files].sort((a, b) => b.id - a.id);
    const unknown = findUnknownAuthors(files, userProfile);
    return [actions.saveList(query, newestFirst), ...(unknown.length > 0 ? [getUserProfiles(unknown)] : [])];
  },
});

/** Milliseconds in which a second tap counts as the same. */
const SAME_TAP = 500;
const SAME_CHOICE = 1000;

const add: AppEpic = (action$) =>
  action$.pipe(
    ofAction(actions.addAttachmentFile),
    throttleTime(SAME_TAP),
    mergeMap(({ payload: { fileInfo } }) => [menuClose(), actions.addFile({ type: 'userAttachment', fileInfo })]),
  );

const remove: AppEpic = (action$, _store, { fileService }) =>
  action$.pipe(
    ofAction(actions.deleteAttachmentFile),
    checkConnectionBefore(({ payload: { id, attachType, attachTo } }) =>
      sendChange(
        () => fileService.delete$(id, attachType, attachTo),
        () => {
          InfoBlock.showDeletedBlock();
          return [actions.deleteFile(attachTo, id)];
        },
        dialogs.errorDelete,
      ),
    ),
  );

/** Tells the user which step did not succeed. */
const orSay = (text: string) => orFail<Action, Action>(() => of(showInfo(dialogs.error, text)));

/** Opens a file once it has come, while the user still looks at the client's files. */
const open: AppEpic = (action$, store, { fileService }) =>
  action$.pipe(
    ofAction(actions.getAttachmentFile),
    exhaustMap(({ payload: { id, profileID, fileName, contentType } }) => {
      const path = getLocationPathForDownload(id, fileName, contentType);
      const left$ = action$.pipe(filter(() => attachmentsInView(store.getState()) !== profileID));
      const show = (file: string) =>
        defer(() => openFile(toPath(file), fileName)).pipe(ignoreElements(), orSay(texts.errorOnFileType));
      const fetch = (url: string) =>
        fileService.downloadS3File$(path, url).pipe(mergeMap(show), orSay(texts.photoDialog.errorDownloadFile));
      const open$ = fileService.getUrl$(id).pipe(
        mergeMap(({ url }) => fetch(url)),
        orSay(dialogs.errorRetrieve),
        takeUntil(left$),
      );
      return whileBusy(busyOpening(profileID), open$);
    }),
  );

const browse: AppEpic = (action$, store) =>
  action$.pipe(
    ofAction(actions.openFileBrowser),
    debounceTime(SAME_CHOICE),
    switchMap(({ payload: { id } }) =>
      defer(() => pickDocument(documentTypes)).pipe(
        mergeMap((document): Action[] => {
          if (!document) return [];
          if (document.size / 1_000_000 > SystemLimit.SIZE.ATTACHMENTS)
            return [showInfo(texts.fileIsTooLarge, texts.fileSizeSuggestion)];
          const file = { uri: document.uri, fileName: document.name, contentType: typeOfDocument(document) };
          return [actions.addAttachmentFile({ ...file, attachTo: id, userID: User.signedInId(store.getState()) })];
        }),
        orSay(dialogs.errorRetrieve),
        takeUntil(action$.pipe(ofAction(clearData))),
      ),
    ),
  );

export const attachmentEpic = combineEpics(load, add, remove, open, browse);
