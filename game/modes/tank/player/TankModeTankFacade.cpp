/*
 * Assembles a tank from its platform, sub-weapons and main weapon, and handles the weapon's spawn
 * and destruction. Initialize creates the weapon first, then sets up the platform and dresses the
 * sub-weapons; a weapon passed in also takes their parts into its own list. The weapon's original
 * parts are remembered before that merge, because armour and the fall of the wreck concern only
 * them. Two hooks left with the controller come back later: one moves the tank to its spawn place,
 * the other ends the weapon's life and announces the player's death.
 */
#include "game/modes/tank/player/TankModeTankFacade.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/bundles/BundleLoadedPart.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/SimpleWeaponPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/enemies/modules/pathfind/TankModePathFindFlyGrid.h"
#include "game/level/objects/ClearZone.h"
#include "game/level/props/EntitySplittedParts.h"
#include "game/modes/tank/enemies/TankModeFlyRestrictZones.h"
#include "game/modes/tank/enemies/TankModeTargetZones.h"
#include "game/modes/tank/player/TankModeTankPlatform.h"
#include "game/modes/tank/player/drive/TankModeTankSlipper.h"
#include "game/modes/tank/player/effects/TankModeTankEngineParticles.h"
#include "game/modes/tank/player/effects/TankModeTankMovingParticles.h"
#include "game/modes/tank/player/effects/TankModeTankSoundEffects.h"
#include "game/modes/tank/player/looks/PlayerWeaponSpriteProvider.h"
#include "game/modes/tank/player/looks/TankModeTankPlatformReskinner.h"
#include "game/modes/tank/player/looks/WeaponSpriteProvider.h"
#include "game/modes/tank/player/modules/TankModeTankModule_Armour.h"
#include "game/modes/tank/player/modules/TankModeTankModule_Hull.h"
#include "game/modes/tank/player/modules/TankModeTankWeaponShieldPart.h"
#include "game/modes/tank/player/weapon/ILauncherPartProvider.h"
#include "game/modes/tank/player/weapon/PlayerTankWeapon.h"
#include "game/modes/tank/player/weapon/TankModeTankWeaponAdaptSettingsProvider.h"
#include "game/modes/tank/subweapons/SubWeaponSpriteProvider.h"
#include "game/modes/tank/subweapons/TankModeTankSubWeaponsExtension.h"
#include "game/modes/tankworld/garage/data/TankModeSubWeaponData.h"
#include "game/modes/tankworld/garage/data/TankModeWeaponData.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "runtime/Log.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/colliders/BoxCollider.h"

// Gives all parts of a weapon the same health factor, which depends on the weapon and its upgrade
// alone.
class TankModeTankFacade::WeaponHealthScaler : public Logic::Part::IWeaponPartHealthScalerProvider {
 public:
  WeaponHealthScaler(Ref<WeaponData> weapon, int upgradeLevel) : weapon(weapon), upgradeLevel(upgradeLevel) {}
  float GetHealthScalerFor(const WeaponPart&) override {
    // Levels count from one here and from zero in the loader: level 3 asks for 2.
    return WeaponDataLoader::instance->GetPlayerHPMultiplier(weapon, upgradeLevel - 1);
  }

 private:
  Ref<WeaponData> weapon;
  int upgradeLevel;
};

// Leaves a part as its template has it.
class TankModeTankFacade::DummyProvider : public Logic::Part::IWeaponPartHealthScalerProvider,
                                          public Logic::Part::IWeaponPartSpriteProvider {
 public:
  float GetHealthScalerFor(const WeaponPart&) override { return 1; }
  Ref<Sprite> GetBrokenPartSpriteFor(const Logic::Part::IWeaponPartSpriteIndexProvider&) override { return nullptr; }
  Ref<Sprite> GetFullPartSpriteFor(const Logic::Part::IWeaponPartSpriteIndexProvider&) override { return nullptr; }
  // Reports success without touching the part.
  bool TrySetSpriteTo(WeaponPart&) override { return true; }
};

namespace {
void GiveProviders(Logic::Weapon::WeaponGeneric& weapon,
                   const std::shared_ptr<Logic::Part::IWeaponPartHealthScalerProvider>& health,
                   const std::shared_ptr<Logic::Part::IWeaponPartSpriteProvider>& sprites) {
  // All parts share the same two provider objects. Bundle-loaded parts get sprites only, and only
  // if they accept a provider.
  for (const Ref<WeaponPart>& part : weapon.weaponParts) {
    if (!part) continue;
    part->SetHealthScaleProvider(health);
    part->SetSpriteProvider(sprites);
  }
  for (const Ref<BundleLoadedPart>& part : weapon.bundleLoadedParts)
    if (auto* dressed = dynamic_cast<Logic::Part::IHasSpriteProvider*>(part.Get())) dressed->SetSpriteProvider(sprites);
}

// One for each piece, empty for a piece that can't be hit.
std::vector<Ref<WeaponPart>> WholePartsOf(const AutomaticWeapons::AutomaticWeapon& subWeapon) {
  // The sub-weapon must carry split parts, since they are used without a test.
  std::vector<Ref<WeaponPart>> parts;
  for (const auto& piece : subWeapon.Get<Pobblex::Entities::EntitySplittedParts>()->fullPartsGroup->Parts())
    parts.push_back(piece->GO()->Get<SimpleWeaponPart>());
  return parts;
}

std::shared_ptr<SubWeaponSpriteProvider> SpritesOfSubWeapon(int uid) {
  Ref<TankModeSubWeaponData> record =
      Logic::Global::GameMode::TankMode::TankModeManager::SubWeaponsDataContainer()[uid];
  return std::make_shared<SubWeaponSpriteProvider>(
      EntityPartSpriteProvider(SpriteSheet(record ? record->spritesAtlas : "")),
      EntityPartSpriteProvider(SpriteSheet(record ? record->destroyedSpritesAtlas : "")));
}
}  // namespace

void TankModeTankFacade::Initialize(Ref<TankModeWeaponData> weapon, Ref<Logic::Global::LevelLogic> levelLogic,
                                    Ref<Logic::Global::LevelProjectileControll> projectileControl,
                                    const UpgradesData& upgrades) {
  // Throws on an unusable weapon before anything else has been set up.
  CreateWeapon(weapon);
  Platform()->Initialize(data, upgrades);
  DressSubWeapons();

  // A tank allowed to have no weapon skips this whole block and can still drive.
  if (weaponController) {
    Logic::Weapon::WeaponGeneric& mainWeapon = *weaponController->weapon;
    // Lists that are already filled are kept.
    if (mainWeapon.weaponParts.empty()) mainWeapon.FillWeaponParts();
    if (mainWeapon.bundleLoadedParts.empty()) mainWeapon.FillBundleLoadedParts();
    // A copy, taken before AdoptWeapon adds platform and sub-weapon parts to the list.
    ownWeaponParts = mainWeapon.weaponParts;
    if (weapon) {
      AdoptWeapon(weapon->OriginData(), upgrades.weaponUpgrade);
    } else {
      // A weapon already placed on the tank has no record to take health or sprites from, so one
      // neutral object serves as both providers.
      auto unchanged = std::make_shared<DummyProvider>();
      GiveProviders(mainWeapon, unchanged, unchanged);
    }
    // Comes after the merge, so the controller is initialised with the complete list of parts.
    WireWeapon(static_cast<bool>(weapon), levelLogic, projectileControl);
    ArmourWeapon(ownWeaponParts);
    ShieldCrew();
  }

  Mover()->Initialize(this);
  Slipper()->Initialize(this);
  // The companion is initialised even without a main weapon and then receives null.
  if (auto companion = Get<PlayerTankWeapon>())
    companion->Initialize(weaponController ? weaponController->weapon : nullptr);
  if (auto dust = Get<TankModeTankMovingParticles>()) dust->Initialize();
  CallAfter(0.7f, Clock::Game, this, [this] { StartEngine(); });
}

void TankModeTankFacade::CreateWeapon(Ref<TankModeWeaponData> weapon) {
  if (!weapon) {
    // Null is accepted if a controller is already set or the tank may go without a weapon.
    if (weaponController || AllowCreationWithoutWeapon) return;
    throw std::invalid_argument("You should pass not null player weapon Weapon or setup initial value in inspector");
  }
  if (!weapon->OriginData()->isPlayerWeapon) throw std::invalid_argument("Weapon must be player weapon");
  Transform& mount = *connectorPlatform2WeaponPosition;
  // The copy becomes a child of the mount, so it follows the tank from the start.
  weaponController = Copy(weapon->Template(), mount.Position(), mount.Rotation(), mount)->Get<PlayerWeaponController>();
}

void TankModeTankFacade::DressSubWeapons() {
  // The platform must have a hull; the extension on it is optional, and without it there are no
  // sub-weapons to dress.
  subWeaponsExtention = Platform()->FirstModule<TankModeTankModule_Hull>()->Get<TankModeTankSubWeaponsExtension>();
  if (!subWeaponsExtention) return;
  for (const auto& subWeapon : subWeaponsExtention->WeaponList()) {
    auto sprites = SpritesOfSubWeapon(subWeapon->DataUId());
    for (const Ref<WeaponPart>& part : WholePartsOf(*subWeapon)) {
      if (!part) break;
      // A part already listed keeps the provider it has and is not listed twice.
      if (std::ranges::count(subWeaponWeaponParts, part) > 0) continue;
      part->SetSpriteProvider(sprites);
      subWeaponWeaponParts.push_back(part);
    }
  }
}

void TankModeTankFacade::AdoptWeapon(Ref<WeaponData> record, int upgrade) {
  Logic::Weapon::WeaponGeneric& weapon = *weaponController->weapon;
  if (Ref<BoxCollider> detent = weaponController->detentCollider) {
    detent->object.SetActive(false);
    detent->SetEnabled(false);
  }
  auto settings = weapon.Get<TankModeTankWeaponAdaptSettingsProvider>();
  // Without a root named by the settings the first part is taken; an empty list throws here.
  Ref<WeaponPart> root = settings && settings->rootPart ? settings->rootPart : weapon.weaponParts.at(0);
  // The zones hang from the root part from now on and move with it.
  for (const Ref<Collider>& zone : weaponController->clearZones) zone->transform.SetParent(root->transform);

  std::shared_ptr<Logic::Part::IWeaponPartSpriteProvider> sprites;
  if (record->useSpriteAtlases)
    sprites = std::make_shared<PlayerWeaponSpriteProvider>(*record, upgrade);
  else
    sprites = std::make_shared<WeaponSpriteProvider>(*record, upgrade);
  // Must precede JoinPartsToWeapon: platform and sub-weapon parts would otherwise get the main
  // weapon's health factor and sprites in place of their own.
  GiveProviders(weapon, std::make_shared<WeaponHealthScaler>(record, upgrade), sprites);
  JoinPartsToWeapon();

  // The search covers the whole tank, so it can meet the weapon's own zones again; those are not
  // added twice. Every zone in the list is switched off when the weapon is destroyed.
  for (const auto& zone : GetAllBelow<Logic::Additional::ClearZone>())
    if (Ref<Collider> collider = zone->Get<Collider>(); std::ranges::count(weaponController->clearZones, collider) == 0)
      weaponController->clearZones.push_back(collider);
}

// From here on the main weapon lives, dies and is repaired with the whole tank.
void TankModeTankFacade::JoinPartsToWeapon() {
  // Empty parts and those already in the list are left out, so no part is counted twice.
  auto join = [&](const std::vector<Ref<WeaponPart>>& parts) {
    for (const Ref<WeaponPart>& part : parts)
      if (part && std::ranges::count(weaponController->weapon->weaponParts, part) == 0)
        weaponController->weapon->weaponParts.push_back(part);
  };
  join(Platform()->WeaponParts());
  if (!subWeaponsExtention) return;
  for (const auto& subWeapon : subWeaponsExtention->WeaponList()) join(WholePartsOf(*subWeapon));
}

void TankModeTankFacade::WireWeapon(bool isCreatedHere, Ref<Logic::Global::LevelLogic> levelLogic,
                                    Ref<Logic::Global::LevelProjectileControll> projectileControl) {
  PlayerWeaponController& controller = *weaponController;
  // The earlier hook is captured before it is replaced and runs first, so the tank is moved only
  // after that hook has done its work.
  controller.DelegatedSpawnWeapon = [this, isCreatedHere, oldHook = controller.DelegatedSpawnWeapon](Vector2 place) {
    if (oldHook) oldHook(place);
    OnWeaponSpawned(place, isCreatedHere);
  };
  controller.DelegatedWeaponDestroyed = [this] { DelegatedWeaponDestroyed(); };
  controller.DelegatedSpawnTower = nullptr;

  // For an adopted weapon this list also holds the platform and sub-weapon parts, so the setting
  // reaches them too.
  for (const Ref<WeaponPart>& part : controller.weapon->weaponParts)
    if (part) part->useConnectedAnchorAsLocalPosition = true;
  // Launcher parts are exempt from being put back under their former parent on repair.
  if (auto* launcher = dynamic_cast<ILauncherPartProvider*>(controller.weapon.Get()))
    for (const Ref<WeaponPart>& part : launcher->LauncherParts())
      if (part) part->restoreParentWhenRepaired = false;

  // A failure in here is logged and Initialize goes on, so the tank still gets its armour, mover
  // and engine.
  try {
    // The weapon must know its tank companion before the controller initialises it.
    if (auto* rider = dynamic_cast<IHasTankWeapon*>(controller.weapon.Get()))
      rider->SetTankWeapon(Get<PlayerTankWeapon>());
    controller.InitializeWeapon(levelLogic, projectileControl);
  } catch (const std::exception& exception) {
    Log::Exception(exception, Name());
  }
}

void TankModeTankFacade::ArmourWeapon(const std::vector<Ref<WeaponPart>>& initialWeaponParts) {
  for (const Ref<TankModeTankModule>& module : Platform()->modules) {
    auto* armour = dynamic_cast<TankModeTankModule_Armour*>(module.Get());
    // Only armour that already covers the platform part is extended, and only to the weapon's own
    // parts.
    if (armour && std::ranges::count(armour->ProtectedParts(), platformPart) > 0)
      armour->ProtectParts(initialWeaponParts);
  }
}

// The weapon is inactive until it is spawned, so its crew is looked for among the inactive too.
void TankModeTankFacade::ShieldCrew() {
  std::vector<Ref<WeaponPart>> shields;
  for (const Ref<TankModeTankModule>& module : Platform()->modules) {
    // Shields count only if they belong to a module that contains the platform part.
    if (std::ranges::count(module->parts, platformPart) == 0) continue;
    for (const Ref<WeaponPart>& part : module->parts)
      if (part && part->Get<TankModeTankWeaponShieldPart>()) shields.push_back(part);
  }
  for (const auto& stickman :
       weaponController->weapon->GetAllBelow<Logic::Character::CharacterBase>(Inactive::Include)) {
    // Added to the shields a stickman already has; the next line then drops empty entries from the
    // combined list.
    stickman->shieldParts.insert(stickman->shieldParts.end(), shields.begin(), shields.end());
    std::erase_if(stickman->shieldParts, [](const Ref<WeaponPart>& part) { return !part; });
  }
}

void TankModeTankFacade::StartEngine() {
  // Sound and exhaust are both optional, and either works without the other.
  if (auto sound = SoundEffects()) sound->StartEngine();
  if (auto exhaust = EngineParticles()) exhaust->EnableParticles();
}

// The controller has put the weapon alone at the place: the tank goes there, and the weapon back on its mount.
void TankModeTankFacade::OnWeaponSpawned(Vector2 place, bool isCreatedHere) {
  mainCaterpillarPart->GetRigidbody()->SetCenterOfMass({0, -1.68f});
  // Zones are registered only if the scene has a flight grid and the tank defines them.
  if (auto grid = FindAny<Logic::Pathfind::TankModePathFindFlyGrid>(); grid && RestrictZones()) {
    grid->AddNoFlyZone(RestrictZones()->NoFly());
    grid->AddNotDesirableFlyZone(RestrictZones()->NotDesirableFly());
  }
  // A weapon that was on the tank beforehand needs no moving, as only a created one is mounted
  // anew.
  if (!isCreatedHere) return;
  transform.SetPosition(place);
  Transform& holder = weaponController->transform;
  holder.SetLocalPosition({});
  // Shifts the holder back by the weapon's offset within it. With an unturned, unscaled holder and
  // the weapon at (2, 1) inside it, the holder goes to (-2, -1) and the weapon lands exactly on
  // the mount.
  holder.SetLocalPosition(-holder.ToLocal(weaponController->weapon->transform.Position()));
  // Attached last, once the tank and weapon are in their final places.
  Platform()->Attach(*weaponController->weapon);
}

void TankModeTankFacade::DelegatedWeaponDestroyed() {
  // A second report of the same destruction is ignored, so the player is announced dead once.
  if (weaponController->IsWeaponDestroyed) return;
  // Listeners are told while the weapon is still enabled and its zones are still active.
  EventManager::TriggerEvent(GameEventType::ON_PLAYER_KILLED, {{"sceneIndex", ActiveScene()}});
  for (const Ref<Collider>& zone : weaponController->clearZones) zone->SetEnabled(false);
  weaponController->DisableWeapon();
  if (weaponController->detentCollider) weaponController->detentCollider->SetEnabled(false);
  weaponController->IsWeaponDestroyed = true;
  DropWeaponOntoHull();
  // The caterpillar part must have a child of this name, since the result is used without a test.
  mainCaterpillarPart->transform.Find("Belly")->object.SetActive(true);
  OnWeaponDestroyed();
}

// On the layer of debris it meets the hull, through which it would fall.
void TankModeTankFacade::DropWeaponOntoHull() {
  // Platform and sub-weapon parts keep their layers; only the weapon's original parts change.
  for (const Ref<WeaponPart>& part : ownWeaponParts)
    if (part) part->object.SetLayer(Layers::Number("PartLayer 1"));
}

// These getters search the tank's own object on each call. Platform and slipper are required, as
// Initialize uses them untested; zones, sound and exhaust may be null.
Ref<TankModeTankPlatform> TankModeTankFacade::Platform() const { return Get<TankModeTankPlatform>(); }
Ref<TankModeTankPlatformReskinner> TankModeTankFacade::Reskinner() const {
  return Get<TankModeTankPlatformReskinner>();
}
Ref<TankModeTankSlipper> TankModeTankFacade::Slipper() const { return Get<TankModeTankSlipper>(); }
Ref<TankModeTargetZones> TankModeTankFacade::ShootZonesForEnemies() const { return Get<TankModeTargetZones>(); }
Ref<TankModeFlyRestrictZones> TankModeTankFacade::RestrictZones() const { return Get<TankModeFlyRestrictZones>(); }
Ref<TankModeTankSoundEffects> TankModeTankFacade::SoundEffects() const { return Get<TankModeTankSoundEffects>(); }
Ref<TankModeTankEngineParticles> TankModeTankFacade::EngineParticles() const {
  return Get<TankModeTankEngineParticles>();
}

// The bounds are kept in the caterpillar part's space, so the centre follows its position, turn
// and scale.
Vector2 TankModeTankFacade::Center() const { return mainCaterpillarPart->transform.ToWorld(bounds.Center()); }
Vector2 TankModeTankFacade::Size() const {
  // Bounds of 4 by 2 at a world scale of 1.5 give 6 by 3; rotation is not taken into account.
  return bounds.Size() * Vector2(mainCaterpillarPart->transform.WorldScale());
}
Vector2 TankModeTankFacade::CurrentVelocity() const { return mainCaterpillarPart->GetRigidbody()->Velocity(); }

float TankModeTankFacade::CurrentMass() const {
  float mass = 0;
  // Sums the platform's list, not the main weapon's, so the weapon's own parts add nothing here.
  // Parts without a body are skipped.
  for (const Ref<WeaponPart>& part : Platform()->WeaponParts())
    if (part && part->GetRigidbody()) mass += part->GetRigidbody()->Mass();
  return mass;
}
