/*
 * Gathers the player's tank behind one component: its data, its parts, its weapon controller and
 * the components that sit beside it. Outside code reaches the drive, the platform and the zones
 * through the getters here. Destruction of the weapon is announced through OnWeaponDestroyed,
 * which the mover answers by taking the controls away from its drivers. Where a getter returns a
 * vector by reference, the caller looks at the facade's own list and not at a copy.
 */
#pragma once
#include "game/core/math/BoundingBox.h"
#include "game/level/props/ISpringAttachPartsController.h"
#include "game/modes/tank/player/ITankModeTankFacade.h"
#include "game/modes/tank/player/UpgradesData.h"
#include "game/modes/tank/player/drive/TankModeTankMover.h"

// Names are enough for these, since the header just holds or returns references to them. A source
// file that calls into one of them has to include its header itself.
class PlayerTankWeapon;
class PlayerWeaponController;
class TankModeFlyRestrictZones;
class TankModeTankEngineParticles;
class TankModeTankPlatform;
class TankModeTankPlatformReskinner;
class TankModeTankSlipper;
class TankModeTankSoundEffects;
class TankModeTankSubWeaponsExtension;
class TankModeTargetZones;
class TankModeWeaponData;
class WeaponData;
class WeaponPart;
namespace Logic::Global {
class LevelLogic;
class LevelProjectileControll;
}  // namespace Logic::Global

// The player's tank: puts platform and weapons together, and is what the rest of tank mode asks about it.
//   Initialize once, then WeaponController()->SpawnWeapon(place). A continue brings a new one.
class TankModeTankFacade : public Component, public ITankModeTankFacade, public ISpringAttachPartsController {
 public:
  Ref<TankModeTankData> data;
  Ref<WeaponPart> mainCaterpillarPart;  // its main body
  Ref<WeaponPart> platformPart;         // carries the main weapon
  Ref<Transform> connectorPlatform2WeaponPosition;
  std::vector<Ref<WeaponPart>> attachedToStringParts;
  Ref<PlayerWeaponController> weaponController;
  Rect bounds{-10, 0, 10, 8};  // as its main body sees them
  FIELDS(TankModeTankFacade, Component, data, mainCaterpillarPart, platformPart, connectorPlatform2WeaponPosition,
         attachedToStringParts, weaponController, bounds)

  Event<> OnWeaponDestroyed;
  bool AllowCreationWithoutWeapon = false;

  // Without a record it keeps the weapon that its template names.
  void Initialize(Ref<TankModeWeaponData> weapon, Ref<Logic::Global::LevelLogic> levelLogic,
                  Ref<Logic::Global::LevelProjectileControll> projectileControl, const UpgradesData& upgrades);

  // The reference stays tied to this tank: it shows later changes to the list and must not be kept
  // once the tank is gone.
  const std::vector<Ref<WeaponPart>>& GetAttachedToStringParts() const override { return attachedToStringParts; }
  Ref<TankModeTankData> Data() const override { return data; }
  Ref<WeaponPart> MainCaterpillarPart() const { return mainCaterpillarPart; }
  Ref<PlayerWeaponController> WeaponController() const { return weaponController; }
  Ref<TankModeTankSubWeaponsExtension> SubWeaponsExtension() const { return subWeaponsExtention; }
  const std::vector<Ref<WeaponPart>>& SubWeaponWeaponParts() const { return subWeaponWeaponParts; }

  // What stands beside it
  Ref<TankModeTankMover> Mover() const { return Get<TankModeTankMover>(); }
  // This type and those of the getters below are merely declared in this header, so their bodies
  // cannot stand here as Mover's does, whose header is included.
  Ref<TankModeTankPlatform> Platform() const;
  Ref<TankModeTankPlatformReskinner> Reskinner() const;
  Ref<TankModeTankSlipper> Slipper() const;
  Ref<TankModeTargetZones> ShootZonesForEnemies() const;
  Ref<TankModeFlyRestrictZones> RestrictZones() const;
  Ref<TankModeTankSoundEffects> SoundEffects() const;
  Ref<TankModeTankEngineParticles> EngineParticles() const;

  Vector2 Center() const;
  Vector2 Size() const;
  // The box is built from a centre and half the size: a tank of 20 by 8 gives extents of 10 by 4.
  // Passing the whole size would double the box.
  BoundingBox Bounds() const { return {Center(), Size() / 2}; }
  Vector2 CurrentVelocity() const;
  float CurrentMass() const;

 private:
  // Private and only declared, so code outside the class cannot name these two, and their contents
  // can change without touching those who include this header.
  class WeaponHealthScaler;
  class DummyProvider;

  void CreateWeapon(Ref<TankModeWeaponData> weapon);
  void DressSubWeapons();
  void AdoptWeapon(Ref<WeaponData> record, int upgrade);
  void JoinPartsToWeapon();
  void WireWeapon(bool isCreatedHere, Ref<Logic::Global::LevelLogic> levelLogic,
                  Ref<Logic::Global::LevelProjectileControll> projectileControl);
  void ArmourWeapon(const std::vector<Ref<WeaponPart>>& initialWeaponParts);
  void ShieldCrew();
  void StartEngine();
  void OnWeaponSpawned(Vector2 place, bool isCreatedHere);
  void DelegatedWeaponDestroyed();
  void DropWeaponOntoHull();

  Ref<TankModeTankSubWeaponsExtension> subWeaponsExtention;
  std::vector<Ref<WeaponPart>> subWeaponWeaponParts, ownWeaponParts;
};
