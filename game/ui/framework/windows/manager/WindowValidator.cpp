/*
 * Completes a window before the manager sets it up: adds a transparent cover that catches touches,
 * unless there is one, and takes a placeholder sprite off the background.
 */
#include "game/ui/framework/windows/manager/WindowValidator.h"

#include "game/ui/framework/windows/adapters/CanvasCache.h"
#include "game/ui/framework/windows/sorting/WindowSortingOrderSetter.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/graphics/Sprite.h"

namespace UIWindowManager {

void WindowManager::WindowValidator::ValidateWindow(AWindowBase& window) {
  AddRaycastBlocker(window);
  Ref<Image> background = window.Background();
  bool isPlaceholder = background && background->sprite && background->sprite->Name() == "Background";
  // Just the sprite goes. The image stays, so the window still has a background and counts as
  // modal.
  if (isPlaceholder) background->sprite = nullptr;
}

Ref<Image> WindowManager::WindowValidator::FindRaycastBlocker(const AWindowBase& window) {
  // Inactive images are searched too, or a cover that is switched off would be missed and a second
  // one added.
  for (const Ref<Image>& image : window.GetAllBelow<Image>(Inactive::Include))
    if (image->Name() == RAYCAST_BLOCKER_NAME) return image;
  return nullptr;
}

// Unseen, and above all that the window draws.
void WindowManager::WindowValidator::AddRaycastBlocker(AWindowBase& window) {
  if (FindRaycastBlocker(window)) return;
  window.Canvas();  // before the orders are collected, and before a canvas below it takes itself for the root
  WindowSortingOrderSetter& orders = window.SortingOrder();

  RectTransform& cover = RectTransform::Create(RAYCAST_BLOCKER_NAME, window.transform);
  // Anchored to both corners with no extra size, it fills the window exactly.
  cover.SetAnchors({0, 0}, {1, 1});
  cover.SetSizeBeyondAnchors({0, 0});
  cover.object.Add<Image>().color.a = 0;
  cover.object.Add<Canvas>();
  cover.object.Add<Raycaster>();

  auto& cache = cover.object.Add<Adapters::CanvasCache>();
  cache.RuntimeSortingLayerName = DEFAULT_SORTING_LAYER_NAME;
  cache.SetOverrideSorting(true);
  // The upper order is read before the cover joins the renderers: with 12 it gets 13.
  cache.SetSortingOrder(orders.UpperSortingOrder() + 1);
  orders.AddInnerRenderers(cover.object);
}

}  // namespace UIWindowManager
