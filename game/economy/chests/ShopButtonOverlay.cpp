/*
 * Shows a shop button over a reward window from a callback, once its window exists, and keeps a
 * list of the canvases it hides so that Close can show them again.
 */
#include "game/economy/chests/ShopButtonOverlay.h"

#include "game/meta/map/windows/UIOverlayShopButton.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/Canvas.h"

void ShopButtonOverlay::Open(Ref<Object> owner, bool isInteractable) {
  WindowManager::CreateWindowImmediate(WindowHandler::OverlayShopButton, [=, this](UIOverlayShopButton& overlay) {
    // The owner holds this object, so without it no member may be touched.
    if (!owner) return Destroy(Ref<SceneObject>(overlay.object));
    window = overlay;
    // Only canvases enabled now are listed, so Close shows none that was already hidden.
    for (const auto& below : FindAll<UIOverlayShopButton>())
      if (below != window && below->Get<Canvas>()->Enabled()) hidden.push_back(below->Get<Canvas>());
    for (const Ref<Canvas>& below : hidden) below->SetEnabled(false);
    overlay.shareButton.SetIsShown(false);
    overlay.shopButton.button->interactable = isInteractable;
    if (!isInteractable) overlay.shopButton.interactor->alpha = 0.5f;
  });
}

// One that is still opening would not hide.
void ShopButtonOverlay::Close() {
  for (const Ref<Canvas>& below : hidden)
    if (below) below->SetEnabled(true);
  hidden.clear();
  if (!window) return;
  if (window->IsOpened())
    window->Close();
  else
    Destroy(Ref<SceneObject>(window->object));
}
