#pragma once
#include "game/meta/map/MainMapCameraController.h"

namespace Logic::Global::GameEvents {
// A map must not move under a window. Where there is none, this does nothing.
inline void SuspendMapDragging(bool suspended) {
  if (auto camera = MainMapCameraController::instance) camera->IsScroll = camera->IsPointerOverUI = suspended;
}
}  // namespace Logic::Global::GameEvents
