#pragma once

#include "game/data/inventory/ClothesManager.h"
#include "game/shop/clothes/ClothesManagerSpritesContainer.h"

// Lends the wardrobe its scene's sprites for as long as the scene lasts.
class ClothesManagerSpritesContainerProvider : public Component {
 public:
  Ref<ClothesManagerSpritesContainer> container;
  FIELDS(ClothesManagerSpritesContainerProvider, Component, container)

  void OnCreated() override { Logic::Global::ClothesManager::SetSpritesContainer(container); }
  void OnDestroyed() override { Logic::Global::ClothesManager::SetSpritesContainer(nullptr); }
};
