#pragma once
#include "game/data/records/PurchaseType.h"
#include "game/ui/framework/windows/AWindowBase.h"

namespace UICanvas::Window {

// Least form: knows the special item that it is to explain.
class UIBonusIAPInfoWindow : public AWindowBase {
  FIELDS(UIBonusIAPInfoWindow, AWindowBase)

 public:
  void SetData(PurchaseType type) { purchaseType = type; }

 private:
  PurchaseType purchaseType = PurchaseType::NONE;
};

}  // namespace UICanvas::Window
