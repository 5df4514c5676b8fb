#pragma once
#include "runtime/object/Ref.h"

class Canvas;
class Object;
class UIOverlayShopButton;

// The shop button over a reward window, where the goods land. It goes with its window. Those of windows below are out
// of reach meanwhile, and hidden.
class ShopButtonOverlay {
 public:
  // The owner holds this. The button comes a moment later.
  void Open(Ref<Object> owner, bool isInteractable);
  void Close();
  Ref<UIOverlayShopButton> Window() const { return window; }

 private:
  Ref<UIOverlayShopButton> window;
  std::vector<Ref<Canvas>> hidden;
};
