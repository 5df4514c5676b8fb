#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

class UIButton;

// Recommends an account to a new player. Of its buttons only the one that skips does anything.
class UIFirstEntryAuthRecommend : public AWindowBase {
 public:
  Ref<UIButton> playServicesBtn, facebookBtn, emailBtn, skip;
  FIELDS(UIFirstEntryAuthRecommend, AWindowBase, playServicesBtn, facebookBtn, emailBtn, skip)

  static inline Ref<UIFirstEntryAuthRecommend> ActiveWindow;

  void OnButtonClickEvent(const std::string& provider);
  void CloseWindow() { HideWindow(false); }

  void OnCreated() override;

 private:
  void Skip();
};
