/*
 * Sets off a single combat effect at this object's place, or slows, pauses and resumes the game. A
 * scene sets next, and the following OnFrame takes it and acts once. Charges go through Park,
 * which makes them ready to detonate, while the energy field and the portal go through SetOff,
 * which starts their explosion directly.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/detonation/IProjectileDetonationEffect.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/explosions/AnubisPortalExplosion.h"
#include "game/combat/particles/AcidParticle.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/PauseStack.h"
#include "game/level/LevelProjectileControll.h"
#include "runtime/content/Content.h"

// Lets loose in its place what a written scene names, or changes the pace of time: set Marvel next Frost
class Marvel : public Component {
 public:
  INNER_ENUM(Kind, None, Frost, Tesla, Laser, Drop, Portal, Field, SlowMotion, FullSpeed, Pause, GoOn)
  Kind next = Kind::None;
  FIELDS(Marvel, Component, next)

  void OnFrame() override {
    using namespace Logic::Projectile::Extensions;
    using Effect = EffectManager::EffectsType;
    // None goes back at once, or the same effect would start again with each frame.
    Kind kind = std::exchange(next, Kind::None);
    Vector2 place = transform.Position();
    if (kind == Kind::Frost) Park("Range/FrostCharge").Detonate();
    // The capture parks the charge now, and only its detonation waits. The 0.7 seconds must stay
    // below the 1.5 after which Park has the charge return to its pool.
    if (kind == Kind::Tesla)
      CallAfter(0.7f, Clock::Game, this, [&charge = Park("Range/TeslaCharge")] { charge.Detonate(); });
    if (kind == Kind::Laser)
      Copy(Content::LoadTemplate("Range/LaserGun"), place + Vector2{-14, -5}, Quaternion::Turn(20));
    if (kind == Kind::Drop) EffectManager::GetContinuosEffect(Effect::AcidParticle, place);
    if (kind == Kind::Field)
      SetOff(ObjectPools::WithInit(Content::LoadTemplate("Effects/EnergyField")).WithPosition(place).GetOrCreate(), {});
    if (kind == Kind::Portal)
      SetOff(EffectManager::GetContinuosEffect(Effect::AnubisPortal, place),
             AnubisPortalExplosion::AnubisPortalExplosionSettings{Enemy()});
    if (kind == Kind::SlowMotion || kind == Kind::FullSpeed) SlowDown(kind == Kind::SlowMotion);
    // Pause and GoOn give the same Id, so a pause is lifted by the component that asked for it.
    if (kind == Kind::Pause) PauseStack::Pause(Id());
    if (kind == Kind::GoOn) PauseStack::TryUnpause(Id());
  }

 private:
  // The order matters: the projectile is set up and spawned before its detonation effect is
  // initialized with it and reset. The caller has only to call Detonate.
  Logic::Projectile::Effects::IProjectileDetonationEffect& Park(const std::string& name) {
    auto charge = Copy(Content::LoadTemplate(name))->Get<Logic::Projectile::BaseProjectile>();
    charge->InitProjectileInPool(FindAny<Logic::Global::LevelProjectileControll>());
    charge->SpawnProjectileAtCatapult(GameSide::Player1, transform, 1);
    charge->ReturnToPool(1.5f);
    auto effect = charge->Get<Logic::Projectile::Effects::IProjectileDetonationEffect>();
    effect->Initialize(*charge);
    effect->ResetEffect();
    return *effect;
  }

  static void SetOff(Ref<SceneObject> effect, const std::any& parameters) {
    auto explosion = effect->Get<Logic::Projectile::Extensions::IExplosionExtension>();
    // The field passes an empty any and keeps the settings of its template; the portal passes its
    // target and gets these.
    if (parameters.has_value()) explosion->SetSettings({1, 5});
    explosion->Init(GameSide::Player1, parameters);
    explosion->Explode();
  }

  // Gives the first AI character found, or null when there is none, and the portal then gets a
  // null target.
  static Ref<Logic::Character::CharacterBase> Enemy() {
    for (const auto& stickman : FindAll<Logic::Character::CharacterBase>())
      if (stickman->GameSide() == GameSide::AI) return stickman;
    return nullptr;
  }

  // The scale, the flag and the event change together, so that those who read the flag and those
  // who listen agree with the pace.
  static void SlowDown(bool on) {
    Time::scale = on ? 0.3f : 1;
    InitController::instance->isSlowmotionActive = on;
    (on ? EventManager::slowMotionStarted : EventManager::slowMotionEnded)();
  }
};
