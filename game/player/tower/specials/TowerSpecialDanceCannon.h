/*
 * Switches a speaker's music and its effect on enemies on and off with the slot. It uses none of
 * the base's aiming or launching, and the end of the game stops it directly.
 */
#pragma once
#include "game/abilities/pets/DanceSpeaker.h"
#include "game/player/tower/specials/TowerSpecialControlBase.h"

namespace Logic::Towers {

// The special weapon whose music keeps the enemy's crews from their work.
class TowerSpecialDanceCannon : public TowerSpecialControlBase {
 public:
  Ref<DanceSpeaker> speaker;
  FIELDS(TowerSpecialDanceCannon, TowerSpecialControlBase, speaker)

  void InitializeWeaponControl(TowerSpecialWeapon& weapon) override {
    TowerSpecialControlBase::InitializeWeaponControl(weapon);
    speaker->Initialize(nullptr);
  }
  void StartWeaponShooting() override {
    // The base's start is not called, as there is no shot to recharge for.
    speaker->EnableMusic();
    speaker->SetEnemysBlind();
  }
  void StopWeaponShooting() override {
    TowerSpecialControlBase::StopWeaponShooting();
    speaker->DisableMusic();
  }

 protected:
  void OnGameEnded(bool) override { StopWeaponShooting(); }
};

}  // namespace Logic::Towers
