#pragma once
#include <functional>

#include "game/data/records/ShopPanelDataType.h"
#include "runtime/object/Component.h"

class VirtualCamera;

// Where the camera looks while one kind of goods is shown.
struct ZoomCameraSettings {
  ShopPanelDataType dataType = ShopPanelDataType::None;
  Ref<VirtualCamera> camera;
  float backgroundZoom = 1;
  Vector2 backgroundOffset;
  RECORD(dataType, camera, backgroundZoom, backgroundOffset)
};

// Switches the shop's camera with the kind of goods, and on wide screens lets the background follow.
class ShopZoomHandle : public Component {
 public:
  Ref<Transform> backgroundTransform;
  ZoomCameraSettings missingSettings;
  std::vector<ZoomCameraSettings> caneraSettings;
  FIELDS(ShopZoomHandle, Component, backgroundTransform, missingSettings, caneraSettings)

  std::function<const ZoomCameraSettings*(ShopPanelDataType, int)> ZoomingSettingsProvider;

  void SetNextZoomPosition(ShopPanelDataType type, int additionalIndex = -1);
  const ZoomCameraSettings* GetZoomingSettings(ShopPanelDataType type, int additionalIndex) const;
  const ZoomCameraSettings* ListedSettings(ShopPanelDataType type) const;
  void SetZoomMaskState(bool /*state*/) {}

  void OnCreated() override;

 private:
  Routine Zoom(ZoomCameraSettings target);

  ZoomCameraSettings currentSettings;
  RoutineHandle zoomRoutine;
};
