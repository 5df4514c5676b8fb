/*
 * Protects a tank that comes back by a continue. While it is enabled it listens for the player's
 * spawn, and acts only on events whose isRespawn is true. It then reads the continue settings,
 * hangs a copy of the shield template on the tank, and kills the enemy parts and characters within
 * a radius of the tank. A routine of its own takes the shield away when its time is up.
 */
#include "game/abilities/shields/CircleShield.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/util/Logger.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/TankModeModel.h"
#include "runtime/math/Vector.h"
#include "runtime/object/Component.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

class Hashtable;
namespace Logic::Shield {
class ShieldBase;
}

// Sees to it that the tank of a continue is not lost again at once: it gets a shield, and those near it die.
class TankModeContinueGame : public Component {
  FIELDS(TankModeContinueGame, Component)

 public:
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnPlayerSpawned(const Hashtable& args);
  void OnPlayerRespawned(TankModeTankFacade& tankFacade);
  void AttachShield(TankModeTankFacade& tankFacade, Ref<SceneObject> source, float seconds);
  static void ClearArea(Vector2 middle, float radius);

  Ref<Logic::Shield::ShieldBase> spawnedShield;
};

using Logic::Global::GameMode::TankMode::TankModeManager;
using Logic::Shield::ShieldBase;

namespace {
Routine TakeShieldAway(Ref<ShieldBase> shield, float seconds) {
  co_await Seconds(seconds);
  // The shield may have gone during the wait, and then there is nothing left to switch off.
  if (!shield) co_return;
  shield->Deactivate();
  // The object stays for one more second after Deactivate, and is destroyed only then.
  Destroy(shield->object, 1);
}
}  // namespace

void TankModeContinueGame::OnEnabled() {
  EventManager::AddListener(GameEventType::ON_PLAYER_SPAWNED, this, &Self::OnPlayerSpawned);
}

void TankModeContinueGame::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_PLAYER_SPAWNED, this, &Self::OnPlayerSpawned);
}

void TankModeContinueGame::OnPlayerSpawned(const Hashtable& args) {
  // The facade is dereferenced unchecked, so an event with isRespawn set must also carry a
  // tankFacade.
  if (args.Get<bool>("isRespawn")) OnPlayerRespawned(*args.Get<Ref<TankModeTankFacade>>("tankFacade"));
}

void TankModeContinueGame::OnPlayerRespawned(TankModeTankFacade& tankFacade) {
  const auto& settings = TankModeManager::MainModel()->continueSettings;
  // Without a template there is no shield, but the area is cleared all the same.
  if (Ref<SceneObject> source = settings.ShieldTemplate()) AttachShield(tankFacade, source, settings.ShieldDuration());
  ClearArea(tankFacade.Mover()->CurrentPosition(), static_cast<float>(settings.DestroyEnemiesRadiusBeforeSpawn()));
}

void TankModeContinueGame::AttachShield(TankModeTankFacade& tankFacade, Ref<SceneObject> source, float seconds) {
  // The template itself is asked before it is copied, since its shieldType decides which place on
  // the weapon controller becomes the parent of the copy.
  Ref<ShieldBase> model = source->Get<ShieldBase>();
  if (!model) return Dev::Logger::LogError("Shield not found for attach respawned player");
  PlayerWeaponController& controller = *tankFacade.WeaponController();
  spawnedShield = Copy(source, {}, {}, controller.GetShieldSpawnPosition(model->shieldType))->Get<ShieldBase>();
  // Zero relative to the parent, so the shield sits on its mount wherever the copy was put at
  // first.
  spawnedShield->transform.SetLocalPosition({});
  spawnedShield->InitShield(controller);
  if (auto circle = spawnedShield->Get<Logic::Shield::CircleShield>()) circle->activeScale = {3.5f, 3.5f, 0};
  spawnedShield->Activate(false);
  // The routine holds its own reference to this shield, so a later continue that overwrites
  // spawnedShield does not change which one it takes away.
  StartRoutine(TakeShieldAway(spawnedShield, seconds));
}

void TankModeContinueGame::ClearArea(Vector2 middle, float radius) {
  std::vector<Ref<Collider>> found = Physics::OverlapCircle(middle, radius);
  // Killing starts from two colliders found; with none or one the area is left as it is.
  if (found.size() < 2) return;
  for (const Ref<Collider>& collider : found) {
    if (!collider || !collider->object.IsActive()) continue;  // it has gone with a part before it
    if (collider->object.HasTag("CatapultPart")) {
      Ref<WeaponPart> part = collider->Get<WeaponPart>();
      // The player's own parts carry the same tag and lie in the middle of the circle, so the side
      // has to be checked before anything is destroyed.
      if (part && part->GetWeaponSide() == GameSide::AI) part->PartDestroyed(false);
    } else if (collider->object.HasTag("CharacterPart")) {
      auto limb = collider->Get<Logic::Character::CharacterPart>();
      // The kill goes to the character's controller, so one limb inside the circle is enough to
      // bring down the whole character.
      if (limb && limb->GetCharacterSide() == GameSide::AI) limb->CharacterController()->CharacteKilled();
    }
  }
}
