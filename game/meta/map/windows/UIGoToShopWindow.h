#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

namespace UICanvas::Window {

// Least form: keeps what is to follow each answer.
class UIGoToShopWindow : public AWindowBase {
  FIELDS(UIGoToShopWindow, AWindowBase)

 public:
  void SetupWindow(std::function<void()> agree, std::function<void()> discard) {
    onAgree = std::move(agree);
    onDiscard = std::move(discard);
  }

 private:
  std::function<void()> onAgree, onDiscard;
};

}  // namespace UICanvas::Window
