#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"
#include "runtime/time/Tween.h"

class RectTransform;
class Text;
class UIButton;
class UIDecoration;
class UITabControl;

namespace UI::Customization {

// Where the player chooses the scenery of the menu. Its blocks slide aside for a free view.
class UICustomizationWindow : public AAutoOpenWindow {
 public:
  Ref<UITabControl> tabControl;
  Ref<UIDecoration> decorationBlock;
  Ref<UIButton> hideUiButton, windowBackButton;
  Ref<RectTransform> rightWindowBlock, bottomLeftWindowBlock, bottomWindowBlock;
  Ref<Text> bottomWindowBlockText;
  FIELDS(UICustomizationWindow, AAutoOpenWindow, tabControl, decorationBlock, hideUiButton, windowBackButton,
         rightWindowBlock, bottomLeftWindowBlock, bottomWindowBlock, bottomWindowBlockText)

  void OnTabChanged(int /*nextTab*/);
  void OnHideUIButtonClick();
  void ToggleBottomInfo(bool state, const std::string& text);

  void OnEnabled() override;

 protected:
  void InternalBack() override;

 private:
  static void Slide(Tween& motion, Ref<RectTransform> block, Vector2 place);

  bool bottomInfoShowed = false, uiHidden = false;
  Tween rightBlockTween, leftBlockTween, bottomBlockTween;
};

}  // namespace UI::Customization
