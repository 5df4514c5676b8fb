#pragma once
#include "game/data/records/PurchaseType.h"
#include "game/ui/framework/windows/AWindowBase.h"

namespace View {
class BonusIAPScrollView;
}

namespace UICanvas::Window {
// Shows the prizes that bonus levels have newly won. A tap on one leads to it in the shop.
class UIBonusIAPOpenedWindow : public AWindowBase {
 public:
  float backgroundFadeValue = 0.6f;
  Ref<View::BonusIAPScrollView> scrollView;
  FIELDS(UIBonusIAPOpenedWindow, AWindowBase, backgroundFadeValue, scrollView)

  void OnCreated() override;
  void OnStart() override;
  void OnDestroyed() override;

 protected:
  void InternalBack() override { OnButtonClickCloseWindow(); }

 private:
  void Load();
  void OnCellClicked(PurchaseType type);
};
}  // namespace UICanvas::Window
