#pragma once
#include "game/abilities/boosters/framework/ABooster.h"
#include "game/abilities/boosters/framework/BuffSound.h"
#include "game/abilities/boosters/framework/IBoosterSettings.h"
#include "game/abilities/boosters/model/IBoosterImplementation.h"

namespace Logic::Boosters::Implementations {

// The shots of the pet and of the tower's mounted weapons hurt more. All of them share one sound.
class BoosterPlayerSupportersExtraDamage : public ABooster {
 public:
  RangedFloat petDamageScaler = 2, consumableWeaponsDamageScaler = 2;
  PlaySoundSettings soundEffect{"Skill_Fury_Buff", 1};
  FIELDS(BoosterPlayerSupportersExtraDamage, ABooster, petDamageScaler, consumableWeaponsDamageScaler, soundEffect)

  std::unique_ptr<IBoosterSettings> Settings() const override;
  bool CanAssign() const override;
  void Activate() override;

 protected:
  void Teardown() override;

 private:
  template <class Piece>
  void AddToCollectioAndSubscribe(BoosterPieces& pieces, std::unique_ptr<Piece> piece) {
    Subscribe(*piece);
    pieces.push_back(std::move(piece));
  }
  void Subscribe(IBoosterHasDurationCalbacks& piece);

  BoosterPieces impl;
  std::set<const IBoosterHasDurationCalbacks*> implEffects;  // those that are running
  BuffSound buffSound;
};

}  // namespace Logic::Boosters::Implementations
