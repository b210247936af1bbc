export type PickerOptions = {
  /** Longest video, in seconds. */
  durationLimit: number;
  includeBase64: boolean;
  mediaType: 'photo' | 'video' | 'mixed';
  /** A picture is scaled down to fit, in pixels. */
  maxHeight: number;
  maxWidth: number;
};

export type PickedItem = {
  base64?: string;
  /** In seconds; only videos have one. */
  duration?: number;
  fileName: string;
  fileSize?: number;
  height: number;
  type: string;
  uri: string;
  width: number;
};

export type PickerResponse = { didCancel?: boolean; errorMessage?: string; assets?: PickedItem[] };

/** The size of the cropped picture, in pixels; without one it is cropped freely. */
export type CropOptions = { width?: number; height?: number };

export type CroppedImage = {
  path: string;
  data: string;
  width: number;
  height: number;
  size: number;
  mime: string;
};
