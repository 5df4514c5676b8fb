/*
 * Covers a part with a frozen copy of its sprite and splits the two by a sprite mask: the ice
 * shows inside, the part outside. Cover copies the look once, while OnLateFrame keeps the alpha in
 * step. The part's own mask setting is borrowed, so it is saved on covering and put back when the
 * overlay returns to the pool.
 */
#include "game/combat/frost/FrozenPart.h"

#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/FrozenLook.h"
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
  // Without a renderer the overlay is tied to no part, and the later steps that touch one are
  // skipped.
  if (forRenderer) overlay->Cover(*forRenderer);
  return overlay;
}

void FrozenPart::Cover(SpriteRenderer& part) {
  forRenderer = part;
  // Must be read before SetMaskInteraction below overwrites it.
  initialMaskInteraction = part.mask;
  renderer->order = part.order;
  renderer->sortingLayer = part.sortingLayer;
  renderer->sprite = part.sprite;
  renderer->flipX = part.flipX;
  renderer->flipY = part.flipY;
  renderer->color.a = part.color.a;
  SetMaskInteraction(::MaskInteraction::Inside);
}

void FrozenPart::Releace() { ObjectPools::Return(object); }

bool FrozenPart::IsEnabled() const { return gfx->Enabled(); }

void FrozenPart::SetIsEnabled(bool on) { gfx->SetEnabled(on); }

::MaskInteraction FrozenPart::MaskInteraction() const { return renderer->mask; }

void FrozenPart::SetMaskInteraction(::MaskInteraction interaction) {
  using enum ::MaskInteraction;
  renderer->mask = interaction;
  // The part gets the opposite side: Inside for the ice means Outside for the part, and the
  // reverse. None frees both from the mask.
  if (forRenderer) forRenderer->mask = interaction == None ? None : interaction == Inside ? Outside : Inside;
}

void FrozenPart::OnCreated() {
  gfx = Get<FrozenLook>();
  renderer = Get<SpriteRenderer>();
  renderer->material = spriteDefaultMaterial;
}

// The ice of a mirage is as faint as the mirage.
void FrozenPart::OnLateFrame() {
  if (forRenderer) renderer->color.a = forRenderer->color.a;
}

void FrozenPart::InitOnGotFromPool() {
  // Clears the flips of the last part, as an overlay without a renderer doesn't pass through
  // Cover.
  renderer->flipX = renderer->flipY = false;
  SetIsEnabled(true);
  Got();
}

void FrozenPart::DisposeOnReturnedToPool() {
  // Emptying forRenderer while restoring it keeps OnLateFrame from reading a part that is no
  // longer covered.
  if (forRenderer) std::exchange(forRenderer, nullptr)->mask = initialMaskInteraction;
  renderer->sprite = nullptr;
  Returned();
}
