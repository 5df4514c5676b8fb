#pragma once
#include "game/abilities/shields/EnergeticTowerShield.h"
#include "game/player/tower/specials/TowerSpecialControlBase.h"

class SpriteRenderer;

// The special weapon that raises a dome over the tower, and shows on a bar how much more that can take.
class TowerSpecialEnergeticBarrier : public Logic::Towers::TowerSpecialControlBase,
                                     public Logic::Shield::IShieldController {
 public:
  static constexpr float indicatorRangeValue = 1.88f;

  Ref<Logic::Shield::EnergeticTowerShield> protectionShield;
  Ref<SpriteRenderer> shieldHealthIndicator;  // drawn one unit high
  FIELDS(TowerSpecialEnergeticBarrier, TowerSpecialControlBase, protectionShield, shieldHealthIndicator)

  void InitializeWeaponControl(Logic::Towers::TowerSpecialWeapon& weapon) override;
  void StartWeaponShooting() override;
  void StopWeaponShooting() override;
  void OnShieldChangeHealth(float actualHealth, float maxHealth) override { FillIndicator(actualHealth, maxHealth); }

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void FillIndicator(float actual, float max);
  void OnShieldDisabled(Ref<Logic::Shield::ShieldBase> shield);

  std::optional<float> ownShieldHP;  // before any upgrade, for a standing weapon may be set up anew
};
