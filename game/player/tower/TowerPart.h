#pragma once
#include "runtime/object/SceneObject.h"

class SpriteRenderer;

namespace Logic::Towers {

class Tower;

// A block of the player's tower. It cracks before it falls, and what is left of it stays where it was. Its object has
// the tag "TowerPart".
class TowerPart : public Component {
 public:
  bool isCriticlalPart = false;  // the tower falls with it
  int partSpriteIndex = 1;       // which of the drawings of its tower it shows
  FIELDS(TowerPart, Component, isCriticlalPart, partSpriteIndex)

  void InitializePartTower(Tower& currentTower);
  void HitValueCheck(float hitValue, bool isPenetrateShield);
  void PartDestroyed();

  float CurrentHealth() const { return currentHealth; }
  float GetMaxHealthWithMultiplier() const;

  bool IsDestroyed = false;
  Ref<Tower> tower;

  // Least form: frost and acid leave it as it is.
  bool blockHpChanging = false;
  void SetFrozen(float /*time*/) {}
  void SetAcid(float /*duration*/, float /*damage*/) {}

 private:
  void ShowDamage();

  Ref<SpriteRenderer> spriteRenderer;
  float currentHealth = 0;
};

}  // namespace Logic::Towers
