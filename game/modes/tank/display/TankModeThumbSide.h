#pragma once
#include "game/data/progress/DataManager.h"
#include "runtime/canvas/RectTransform.h"

// Keeps a control under its thumb. Content places it for a player who aims with the left one, and so drives with the
// right; for the others it stands as far from the opposite edge.
class TankModeThumbSide : public Component {
  FIELDS(TankModeThumbSide, Component)

 public:
  void OnFrame() override {
    if (isMirrored != Logic::Global::DataManager::instance->IsTankModeLeftHandControl()) return;
    isMirrored = !isMirrored;
    RectTransform& rect = *Get<RectTransform>();
    Vector2 anchor{1 - rect.AnchorMin().x, rect.AnchorMin().y};
    rect.SetAnchors(anchor, anchor);
    rect.SetPlace({-rect.Place().x, rect.Place().y});
  }

 private:
  bool isMirrored = false;
};
