import { computed, reactive } from 'vue';
import { call } from '../common/call.ts';
import { useFloorPlace } from '../common/form/floorPlace.ts';
import { usePhotos } from '../common/form/photos.ts';
import { findRecord } from '../common/form/storedRecord.ts';
import { lookUp, useKnown } from '../common/known.ts';
import { SYNCED } from '../common/lists/recordStates.ts';
import { stored } from '../common/session.ts';
import type { NewVideo, StoredVideo } from '../contracts/index.ts';
import { endpoints, type VideoDetail, type VideoDevice } from '../services/index.ts';

export const caller = {
  name: 'videoDeviceRegistrationWin',
  frameName: 'videoDeviceRegistrationFrm',
} as const;

/** The camera that the form shows: a new one, or that of a stored record. */
export function useCamera(request: NewVideo | StoredVideo) {
  const isStored = 'videoDeviceInfo' in request;
  const record = useKnown(
    () => (isStored ? request.id : ''),
    recordId => findRecord(endpoints.videoDetail, { recordId }),
    show,
  );
  /** A synced record can only be looked at. */
  const readOnly = computed(() => record.value?.recordStatus === SYNCED);
  const unitId = () => record.value?.unitId ?? request.unitId;

  /** A stored camera's brand and purposes are only sure with its record. */
  const kind = computed(() => {
    if (!isStored) return { purposes: request.purpose, sourceId: request.sourceId };
    const device = record.value?.videoDeviceInfo;
    return device && { purposes: device.notes ?? '', sourceId: device.sourceId ?? '' };
  });
  /** What cameras of this kind are asked for besides the usual fields. */
  const choice = useKnown(
    () => (kind.value ? JSON.stringify(kind.value) : ''),
    (fields, feedback) =>
      lookUp(endpoints.videoChoice, JSON.parse(fields), { ...feedback, failure: 'toast' }),
  );

  /** All that is known of it but its place on the floor; `firecontrolroomAddress` says where it hangs. */
  const camera = reactive<VideoDevice & { firecontrolroomAddress: string }>({
    firecontrolroomAddress: '',
  });
  const site = useFloorPlace({
    caller,
    unitId,
    readOnly: () => readOnly.value,
  });
  const photos = usePhotos(['imageUrl'], { unitId, readOnly, failure: 'plain' });

  function show({ videoDeviceInfo = {}, installAttachment }: VideoDetail) {
    const firecontrolroomAddress = videoDeviceInfo.videoAddress ?? '';
    Object.assign(camera, videoDeviceInfo, { firecontrolroomAddress });
    site.fill(videoDeviceInfo);
    photos.show([installAttachment ?? '']);
  }

  /** Gives whether the service took it; the installer has seen why when not. */
  async function save() {
    const feedback = { waiting: { title: '加载中' } };
    const taken = await (isStored
      ? call(endpoints.updateVideo, changedFields(request.id), feedback)
      : call(endpoints.addVideo, newFields(request), feedback));
    return Boolean(taken);
  }

  function newFields({ sourceId, factory, purpose }: NewVideo) {
    const { floorName, floorId, buildId, buildName } = site.place;
    const { latitude, longitude } = site.point;
    return {
      userId: stored('userId'),
      operatorName: stored('usename'),
      model: camera.model,
      unitId: unitId(),
      sourceId,
      factory,
      brand: factory,
      notes: purpose,
      ...photos.paths(),
      videoPath: camera.videoPath,
      floorName,
      floorId,
      buildId,
      buildName,
      videoAddress: camera.firecontrolroomAddress,
      deviceAddress: camera.firecontrolroomAddress,
      latitude,
      longitude,
      videoLongitude: camera.videoLongitude,
      videoLatitude: camera.videoLatitude,
      firecontrolroomId: camera.firecontrolroomId,
      videoCode: camera.videoCode,
    };
  }

  /** A stored camera goes back whole, with what this form doesn't show, too. */
  function changedFields(recordId: string) {
    const { latitude, longitude } = site.point;
    return {
      ...camera,
      ...site.place,
      latitude,
      longitude,
      recordId,
      videoAddress: camera.firecontrolroomAddress,
      deviceAddress: camera.firecontrolroomAddress,
      userId: stored('userId'),
      operatorName: stored('usename'),
      ...photos.paths(),
    };
  }

  return { isStored, record, readOnly, unitId, kind, choice, camera, site, photos, save };
}
