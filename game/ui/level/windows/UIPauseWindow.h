#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

class Text;

namespace UICanvas::Window {

// The level stands still behind it.
class UIPauseWindow : public AWindowBase {
 public:
  Ref<Text> dayNumberText;
  FIELDS(UIPauseWindow, AWindowBase, dayNumberText)

  void OnStart() override;

 protected:
  void InternalBack() override { OnButtonClickResume(); }
};

}  // namespace UICanvas::Window
