/*
 * Picks the camera and the background for the goods being shown. Settings come from
 * ZoomingSettingsProvider first, then from the caneraSettings list, then from missingSettings if
 * that has a camera; if none fits, the view stays as it is. The camera last turned on is kept in
 * currentSettings, so that it can be turned off before the next one.
 */
#include "game/shop/previews/ShopZoomHandle.h"

#include "runtime/graphics/follow/VirtualCamera.h"
#include "runtime/input/Screen.h"
#include "runtime/object/SceneObject.h"
#include "runtime/object/Transform.h"
#include "runtime/time/Time.h"

void ShopZoomHandle::OnCreated() {
  for (const ZoomCameraSettings& settings : caneraSettings) settings.camera->object.SetActive(false);
}

const ZoomCameraSettings* ShopZoomHandle::ListedSettings(ShopPanelDataType type) const {
  auto found = std::ranges::find(caneraSettings, type, &ZoomCameraSettings::dataType);
  return found == caneraSettings.end() ? nullptr : &*found;
}

const ZoomCameraSettings* ShopZoomHandle::GetZoomingSettings(ShopPanelDataType type, int additionalIndex) const {
  const ZoomCameraSettings* settings =
      ZoomingSettingsProvider ? ZoomingSettingsProvider(type, additionalIndex) : nullptr;
  if (!settings) settings = ListedSettings(type);
  return settings || !missingSettings.camera ? settings : &missingSettings;
}

void ShopZoomHandle::SetNextZoomPosition(ShopPanelDataType type, int additionalIndex) {
  constexpr float widestTablet = 1.34f;
  const ZoomCameraSettings* next = GetZoomingSettings(type, additionalIndex);
  if (!next) return;
  if (currentSettings.camera) currentSettings.camera->object.SetActive(false);
  currentSettings = *next;
  // On an aspect of 1.34 or less, such as 4:3 with its 1.333, only the camera changes and the
  // background stays.
  if (Screen::Aspect() > widestTablet) {
    zoomRoutine.Stop();
    zoomRoutine = StartRoutine(Zoom(currentSettings));
  }
  currentSettings.camera->object.SetActive(true);
}

// The share grows by twice Time::frame, so frames of 0.02 add 0.04 and the loop makes about 25
// passes. Each pass starts from where the background is now, so a second routine running beside it
// would pull the same transform elsewhere.
Routine ShopZoomHandle::Zoom(ZoomCameraSettings target) {
  Vector3 scale{target.backgroundZoom, target.backgroundZoom, target.backgroundZoom};
  for (float share = 0; share < 1;) {
    backgroundTransform->SetLocalScale(Lerp(backgroundTransform->LocalScale(), scale, share));
    backgroundTransform->SetLocalPosition(
        Lerp(backgroundTransform->LocalPosition(), Vector3(target.backgroundOffset), share));
    share += 2 * Time::frame;
    co_await NextFrame();
  }
}
