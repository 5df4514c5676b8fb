#pragma once
#include "game/data/records/PurchaseType.h"
#include "game/ui/framework/windows/AWindowBase.h"

namespace UICanvas::Window {

// Least form: knows the supporter pack that it is to show.
class UIPackWindow : public AWindowBase {
  FIELDS(UIPackWindow, AWindowBase)

 public:
  void Initialize(PurchaseType type, bool /*forcedShow*/) { purchaseType = type; }

 private:
  PurchaseType purchaseType = PurchaseType::NONE;
};

}  // namespace UICanvas::Window
