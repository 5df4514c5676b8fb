#pragma once
#include "game/core/pools/IPoolable.h"
#include "runtime/graphics/DrawList.h"
#include "runtime/object/SceneObject.h"

class FrozenLook;
class SpriteRenderer;

// Ice over a part's sprite: a frozen copy that is shown in its place within a freeze mask.
class FrozenPart : public Component, public IPoolable {
 public:
  Ref<Material> spriteDefaultMaterial;  // while the frozen look is off
  FIELDS(FrozenPart, Component, spriteDefaultMaterial)

  static Ref<FrozenPart> GetOrCreate(Transform& forPart, Ref<SpriteRenderer> forRenderer);
  void Releace();

  Ref<FrozenLook> Gfx() const { return gfx; }
  Ref<SpriteRenderer> EffectRenderer() const { return renderer; }
  Ref<SpriteRenderer> OriginalPartRenderer() const { return forRenderer; }
  bool IsEnabled() const;
  void SetIsEnabled(bool on);
  ::MaskInteraction MaskInteraction() const;
  void SetMaskInteraction(::MaskInteraction interaction);  // the part shows on the other side of the mask

  void InitOnGotFromPool() override;
  void DisposeOnReturnedToPool() override;
  void OnCreated() override;
  void OnLateFrame() override;

 private:
  void Cover(SpriteRenderer& part);

  Ref<FrozenLook> gfx;
  Ref<SpriteRenderer> renderer, forRenderer;
  ::MaskInteraction initialMaskInteraction = ::MaskInteraction::None;
};
