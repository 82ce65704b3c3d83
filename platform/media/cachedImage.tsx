import { toReachableAddress } from '@platform/network/reachableAddress';
import { watchReconnection } from '@platform/network/reconnection';
import type { SyntheticEvent } from 'react';
import { View } from 'react-native';
import type { CachedImageProps, PictureSource } from './cachedImage.types';
import { fits } from './resizeMode';

function getAddress(source?: PictureSource): string | undefined {
  const address = typeof source === 'object' ? source.uri : undefined;
  return address && toReachableAddress(address);
}

/** Loads pictures that are about to be shown. */
export async function loadPictures(addresses: readonly string[]): Promise<void> {
  // Component tests have no page to load them.
  if (typeof Image === 'undefined') return;
  for (const address of addresses) new Image().src = toReachableAddress(address);
}

/** Loads the page's broken pictures and films again. */
function reloadBroken(): void {
  for (const picture of document.querySelectorAll<HTMLImageElement>('img[src]')) {
    if (picture.complete && picture.naturalWidth === 0) picture.setAttribute('src', picture.src);
  }
  for (const film of document.querySelectorAll('video')) {
    if (!film.error) continue;
    const { paused } = film;
    film.load();
    if (!paused) film.play().catch(console.warn);
  }
}

// Pictures load again when the connection is back, as on Android. Component tests have no page with pictures.
if (typeof document !== 'undefined') watchReconnection(reloadBroken);

/** Hides the browser's icon for a broken picture. */
function hide({ currentTarget }: SyntheticEvent<HTMLImageElement>): void {
  currentTarget.style.visibility = 'hidden';
}

/**
 * Uses the browser's own image element, which is much lighter than the toolkit's. The browser caches pictures itself.
 */
export function CachedImage(props: CachedImageProps) {
  const {
    onError,
    onLoad,
    placeholder,
    recyclingKey,
    resizeMode = 'cover',
    source,
    style,
    ...viewProps
  } = props;
  const address = getAddress(source);
  const look = {
    height: '100%',
    inset: 0,
    objectFit: fits[resizeMode],
    position: 'absolute',
    width: '100%',
  } as const;
  return (
    <View
      accessibilityRole={props.accessibilityLabel ? 'image' : undefined}
      {...viewProps}
      style={[{ overflow: 'hidden' }, style]}
    >
      {placeholder && (
        <img
          alt=""
          decoding="sync"
          draggable={false}
          onError={hide}
          src={getAddress(placeholder)}
          style={look}
        />
      )}
      {source && (
        <img
          alt=""
          decoding="async"
          draggable={false}
          key={recyclingKey}
          onError={(event) => {
            hide(event);
            onError?.();
          }}
          onLoad={({ currentTarget }) => {
            currentTarget.style.visibility = 'visible';
            onLoad?.({ width: currentTarget.naturalWidth, height: currentTarget.naturalHeight });
          }}
          src={address}
          style={look}
        />
      )}
    </View>
  );
}
