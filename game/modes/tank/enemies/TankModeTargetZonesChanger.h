/*
 * Declares a component with separate handlers for the spawn of an enemy and of the player, a check
 * that takes an enemy's controller, and a step that takes the customizer whose layout is to be
 * applied.
 */
#pragma once
#include "runtime/object/Component.h"

class EnemyWeaponController;
class Hashtable;
class TankModeTargetZones;
class TankModeTargetZonesCustomizer;

// Gives the target zones beside it the layout that an enemy brings.
class TankModeTargetZonesChanger : public Component {
  FIELDS(TankModeTargetZonesChanger, Component)

 public:
  void CheckEnemyZonesCustomizer(EnemyWeaponController& enemy);
  void ChangeTargetZones(const TankModeTargetZonesCustomizer& customizer);

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnEnemySpawned(const Hashtable& args);
  void OnPlayerSpawned(const Hashtable&);

  Ref<TankModeTargetZones> targetZones;
};
