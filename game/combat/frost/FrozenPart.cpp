#include "game/combat/frost/FrozenPart.h"

#include "game/combat/effects/EffectManager.h"
#include "game/core/pools/ObjectPools.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

Ref<FrozenPart> FrozenPart::GetOrCreate(Transform& forPart, Ref<SpriteRenderer> forRenderer) {
  Ref<FrozenPart> overlay = EffectManager::GetEffectWithInit(EffectManager::EffectsType::FrozenPart)
                                .WithParent(forPart)
                                .WithLocalPosition({})
                                .WithLocalRotation({})
                                .WithLocalScale({1, 1, 1})
                                .GetOrCreate()
                                ->Get<FrozenPart>();
  overlay->covered = forRenderer;
  if (!forRenderer) return overlay;
  SpriteRenderer& ice = *overlay->Get<SpriteRenderer>();
  ice.sprite = forRenderer->sprite;
  ice.sortingLayer = forRenderer->sortingLayer;
  ice.order = forRenderer->order;
  ice.flipX = forRenderer->flipX;
  ice.flipY = forRenderer->flipY;
  ice.mask = MaskInteraction::Inside;
  overlay->coveredMask = std::exchange(forRenderer->mask, MaskInteraction::Outside);
  return overlay;
}

void FrozenPart::SetMaskInteraction(MaskInteraction interaction) { Get<SpriteRenderer>()->mask = interaction; }

void FrozenPart::Releace() {
  if (covered) std::exchange(covered, nullptr)->mask = coveredMask;
  ObjectPools::Return(object);
}
