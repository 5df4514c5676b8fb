#pragma once
#include "game/characters/operators/eased/EnemyWithSteeringWheel.h"

namespace Logic::Weapon {
class SantaBoss;
}

namespace Logic::Character {

// Throws presents from a sleigh. On the one that only flies past, nothing takes him from his work.
class SantaCharacter : public EnemyWithSteeringWheel {
  FIELDS(SantaCharacter, EnemyWithSteeringWheel)

 public:
  void InitCharacter(Weapon::WeaponGeneric& weapon) override;
  void ResetCharacter() override;
  void SetFrozen(float duration, bool isSetFrozenMask) override;
  void StartCharacterEscaping() override;
  void CharacteKilled() override;

  void ThrowPresent();
  OPERATIONS(EnemyWithSteeringWheel, ThrowPresent)

 private:
  bool IsFlyingPast() const;

  Ref<Weapon::SantaBoss> santaBossControl;
};

}  // namespace Logic::Character
