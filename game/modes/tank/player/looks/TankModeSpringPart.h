/*
 * Gives a line renderer the sprite found under the spring's own name. SetSpriteProvider has to
 * come before Initialize, which is what applies the sprite.
 */
#pragma once
#include "game/combat/part/skin/IPart.h"
#include "game/combat/part/skin/IWeaponPartSpriteProvider.h"
#include "runtime/graphics/renderers/LineRenderer.h"

// A spring that is drawn as a line, in the look that its provider finds for it.
class TankModeSpringPart : public Component,
                           public Logic::Part::IWeaponPartSpriteIndexProvider,
                           public Logic::Part::IHasSpriteProvider {
 public:
  FIELDS(TankModeSpringPart, Component)

  std::string PartName() const override { return Logic::Part::ValidatePartName(Name()); }
  // A spring is found by name only; a lookup in a list of sprites by index gives null for -1.
  int SpriteIndexInAtlas() const override { return -1; }
  // Needs a provider to have been set, as it is dereferenced unchecked.
  Logic::Part::IWeaponPartSpriteProvider& SpriteProvider() const override { return *reskinner; }
  void SetSpriteProvider(std::shared_ptr<Logic::Part::IWeaponPartSpriteProvider> provider) override {
    reskinner = std::move(provider);
  }

  // Without a provider or a matching sprite, the line keeps the look it has.
  void Initialize() {
    if (Ref<Sprite> sprite = reskinner ? reskinner->GetFullPartSpriteFor(*this) : nullptr)
      Get<LineRenderer>()->sprite = sprite;
  }

 private:
  std::shared_ptr<Logic::Part::IWeaponPartSpriteProvider> reskinner;
};
