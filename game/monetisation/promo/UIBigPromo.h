#pragma once
#include "game/ui/framework/windows/AAutoOpenWindow.h"

// The picture of another game, and the way to its page in the store.
class UIBigPromo : public AAutoOpenWindow {
 public:
  Ref<Image> promoImage;
  FIELDS(UIBigPromo, AAutoOpenWindow, promoImage)

  void OnButtonClickCloseWindow() override;
  void OnButtonClickDownload();
  OPERATIONS(AAutoOpenWindow, OnButtonClickDownload)

  void OnCreated() override;
  void OnEnabled() override;

 protected:
  void InternalBack() override { OnButtonClickCloseWindow(); }

 private:
  std::string item;  // the game's package
};
