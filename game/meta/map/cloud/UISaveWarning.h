#pragma once
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/canvas/graphics/Image.h"

// The sign that a game is being saved. None ever is, so it stays hidden.
class UISaveWarning : public UIBase {
 public:
  Ref<Image> icon;
  FIELDS(UISaveWarning, UIBase, icon)

  void OnFrame() override { icon->object.SetActive(false); }
};
