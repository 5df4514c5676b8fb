#include "game/ui/framework/windows/adapters/WindowRaycastBlocker.h"

#include "runtime/canvas/graphics/Image.h"

UIWindowManager::WindowRaycastBlocker::WindowRaycastBlocker(Ref<Image> image) : raycastBlocker(image) {
  ActivationStack.StateShanged.Add(image, [this](bool isActive) {
    if (raycastBlocker) raycastBlocker->catchesTouches = isActive;
  });
}
