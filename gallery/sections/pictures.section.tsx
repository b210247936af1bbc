/*
 * Builds the gallery section for the camera, cropping, stored files, zooming and paging through
 * pictures, and a QR code. The stateful examples call the host functions from their action buttons
 * and report the outcome in a status line, where most failures also end up. Pictures travel as
 * addresses: a photo is taken, cropped, measured and shown, and a download is saved and its
 * address kept in local storage. Both pagers share the same photos and the same render function.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import Pager from '../../src/components/Pager.component';
import QRCode from '../../src/components/QRCode.component';
import { Camera, useCameraDevice } from '../../src/host/camera';
import type { CameraHandle, CameraPosition } from '../../src/host/cameraTypes';
import { cropPicture } from '../../src/host/cropper';
import { deleteFile, listFiles, saveFile } from '../../src/host/files';
import { requestPermission } from '../../src/host/permissions';
import { savePicture } from '../../src/host/photoLibrary';
import { getPictureSize, Picture } from '../../src/host/picture';
import { shareFile } from '../../src/host/share';
import { ZoomPager } from '../../src/host/zoomPager';
import { colors } from '../../src/theme/DesignSystem';
import { Actions } from '../Actions';
import { face, sampleMedia } from '../pictures';
import type { Section } from '../section';

const PHOTOS = ['cake.jpg', 'bread.jpg', 'storefront.jpg'].map(sampleMedia);
/**
 * The name contains letters outside ASCII, so the code also shows how such text is encoded. The
 * lines are joined with line feeds.
 */
const CONTACT_CARD = [
  'BEGIN:VCARD',
  'VERSION:3.0',
  'FN:Zoë Müller',
  'ORG:Harbor Bakery',
  'TEL;TYPE=WORK,VOICE:+15035550142',
  'EMAIL:zoe@harborbakery.example',
  'END:VCARD',
].join('\n');

function CameraExample() {
  const camera = useRef<CameraHandle>(null);
  const [position, setPosition] = useState<CameraPosition>('back');
  const [isActive, setActive] = useState(false);
  const [status, setStatus] = useState('');
  const [photo, setPhoto] = useState<string>();
  // A shared value can change without rendering the component again. The zoom button toggles it:
  // with a maximum of 8 it goes from 1 to 8 and back to 1, and without a device it stays at 1.
  const zoom = useSharedValue(1);
  const device = useCameraDevice(position);
  const showError = (error: Error) => setStatus(error.message);

  // Leaves errors to the caller, whose catch puts the message in the status line.
  async function takeAndCrop() {
    const taken = await camera.current?.takePhoto({ flash: 'on' });
    // Nothing was taken when the camera is not mounted, so the earlier photo and status stay.
    if (!taken) return;
    const cropped = await cropPicture(taken, { width: 700, height: 400 });
    // Measures the cropped file itself, so the status reports the real result and not just the
    // requested 700 x 400.
    const { width, height } = await getPictureSize(cropped);
    setPhoto(cropped);
    setStatus(`cropped to ${width} x ${height}`);
  }

  return (
    <View>
      <Camera
        ref={camera}
        isActive={isActive}
        onError={showError}
        position={position}
        style={styles.frame}
        zoom={zoom}
      />
      <Actions
        onStart={() => {
          setActive(true);
          return requestPermission('CAMERA');
        }}
        onStop={() => setActive(false)}
        onFlip={() => setPosition(position === 'back' ? 'front' : 'back')}
        onZoom={() => zoom.set(zoom.get() === 1 ? (device?.maxZoom ?? 1) : 1)}
        onFocus={() => camera.current?.focus({ x: 40, y: 60 }).catch(showError)}
        onPhoto={() => takeAndCrop().catch(showError)}
        status={status}
      />
      {photo && <Picture fit="contain" style={styles.frame} uri={photo} />}
    </View>
  );
}

const STORED_KEY = 'gallery.storedPicture';

/** Remembers the file's address across a reload, as an unsent message does. */
function StoredPictureExample() {
  // The initializer function reads storage at the first render only. An empty string stands for no
  // picture and keeps the Picture from being rendered.
  const [address, setAddress] = useState(() => localStorage.getItem(STORED_KEY) ?? '');
  const [status, setStatus] = useState('');

  async function download() {
    // Saves the second photo under a name with a space, which the resulting address has to cope
    // with when it is loaded, shared or deleted.
    const saved = await saveFile(PHOTOS[1], 'documents', 'fresh bread.jpg');
    localStorage.setItem(STORED_KEY, saved);
    setAddress(saved);
  }

  // Also runs after a deletion, so the status then shows what is left; an empty folder reads
  // "documents: []".
  async function list() {
    const files = await listFiles('documents');
    setStatus(`documents: [${files.map(({ name }) => name).join(', ')}]`);
  }

  const showError = (error: Error) => setStatus(error.message);
  return (
    <View>
      {address !== '' && (
        <Picture
          onError={() => setStatus('failed')}
          onLoad={({ width, height }) => setStatus(`loaded ${width} x ${height}`)}
          style={styles.frame}
          uri={address}
        />
      )}
      <Actions
        onDownload={() => download().catch(showError)}
        onSave={() => savePicture(address).catch(showError)}
        onShare={() => shareFile(address, 'image/jpeg').catch(showError)}
        onDelete={() => deleteFile(address).then(list)}
        onList={list}
        status={status}
      />
    </View>
  );
}

/**
 * The key is needed where the photos are mapped into children of Pager. The style fills the
 * parent, so that parent must have a height.
 */
const renderPhoto = (uri: string) => <Picture key={uri} fit="contain" style={styles.fill} uri={uri} />;

/**
 * Indexes count from zero, so the pager opens on the second photo, bread.jpg.
 */
function ZoomPagerExample() {
  const [status, setStatus] = useState('');
  return (
    <View style={styles.fill}>
      <ZoomPager
        initialIndex={1}
        items={PHOTOS}
        onIndexChange={(index) => setStatus(`page ${index}`)}
        onSwipeDown={() => setStatus('swiped down')}
        onTap={() => setStatus('tapped')}
        renderItem={renderPhoto}
      />
      <Actions status={status} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  frame: { height: 240, backgroundColor: colors.colorBlack },
});

/**
 * The pager examples carry a height of 320 because their content uses flex: 1 and has no height of
 * its own.
 */
const section: Section = {
  title: 'Camera and pictures',
  examples: [
    { name: 'Camera and cropper', element: <CameraExample /> },
    { name: 'Stored picture', element: <StoredPictureExample /> },
    { name: 'Zoom pager', element: <ZoomPagerExample />, height: 320 },
    { name: 'Pager', element: <Pager initialIndex={1}>{PHOTOS.map(renderPhoto)}</Pager>, height: 320 },
    {
      name: 'QR code',
      element: <QRCode accessibilityLabel="Contact card" logoUri={face} size={200} value={CONTACT_CARD} />,
    },
  ],
};
export default section;
