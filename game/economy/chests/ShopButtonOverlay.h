#pragma once
#include "runtime/object/Ref.h"

class Object;
class UIOverlayShopButton;

// The shop button over a reward window, where the goods land. It goes with its window.
class ShopButtonOverlay {
 public:
  // The owner holds this. The button comes a moment later.
  void Open(Ref<Object> owner, bool isInteractable);
  void Close();
  Ref<UIOverlayShopButton> Window() const { return window; }

 private:
  Ref<UIOverlayShopButton> window;
};
