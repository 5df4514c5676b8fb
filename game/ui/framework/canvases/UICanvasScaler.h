#pragma once
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Screen.h"

// Scales its object's canvas by the screen's height or width alone, and otherwise on tablets if it is told to.
class UICanvasScaler : public UIBase {
 public:
  INNER_ENUM(ScaleTypr, Horazontal = 0, Vertical = 1)

  ScaleTypr scaleType = ScaleTypr::Vertical;
  bool is4on3SetScaler = false;
  float scaler4on3 = 1, windowScale = 1;
  float maxWindowSizeX = 1080, maxWindowSizeY = 1270;
  FIELDS(UICanvasScaler, UIBase, scaleType, is4on3SetScaler, scaler4on3, windowScale, maxWindowSizeX, maxWindowSizeY)

  float scalerCanvas = 1;  // the one of the two that counts

  float GetCnavasScaleFactor() const {
    return scaleType == ScaleTypr::Vertical ? static_cast<float>(Screen::height) / maxWindowSizeY
                                            : static_cast<float>(Screen::width) / maxWindowSizeX;
  }

  void RefreshCanvasScaleFactor() {
    Ref<Camera> camera = Camera::Main();
    auto aspect = static_cast<int>((camera ? camera->Aspect() : Screen::Aspect()) * 100);
    scalerCanvas = is4on3SetScaler && aspect >= 130 && aspect <= 140 ? scaler4on3 : windowScale;
    Get<Canvas>()->SetScaleFactor(scalerCanvas * GetCnavasScaleFactor());
  }

  void OnCreated() override { RefreshCanvasScaleFactor(); }
  void OnLateFrame() override { RefreshCanvasScaleFactor(); }
};
