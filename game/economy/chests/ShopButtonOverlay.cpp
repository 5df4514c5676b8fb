#include "game/economy/chests/ShopButtonOverlay.h"

#include "game/meta/map/windows/UIOverlayShopButton.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/WindowManager.h"

void ShopButtonOverlay::Open(Ref<Object> owner, bool isInteractable) {
  WindowManager::CreateWindowImmediate(WindowHandler::OverlayShopButton, [=, this](UIOverlayShopButton& overlay) {
    if (!owner) return Destroy(Ref<SceneObject>(overlay.object));
    window = overlay;
    overlay.shareButton.SetIsShown(false);
    overlay.shopButton.button->interactable = isInteractable;
  });
}

// One that is still opening would not hide.
void ShopButtonOverlay::Close() {
  if (!window) return;
  if (window->IsOpened())
    window->Close();
  else
    Destroy(Ref<SceneObject>(window->object));
}
