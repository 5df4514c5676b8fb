#pragma once
#include "game/abilities/shields/ShieldBase.h"
#include "game/level/LevelProjectileControll.h"
#include "tests/player/PlayerTest.h"

// The player on his tower, under fire.
class ShieldTest : public PlayerTest {
 protected:
  using BaseProjectile = Logic::Projectile::BaseProjectile;

  // It stands still on its way until it is shot.
  static Ref<BaseProjectile> Load(GameSide side, Vector2 place) {
    Transform& muzzle = SceneObject::Create("Muzzle").transform;
    muzzle.SetPosition(place);
    auto shot = Copy(Content::LoadTemplate("Projectiles/Stone"), muzzle)->Get<BaseProjectile>();
    shot->InitProjectileInPool(FindAny<Logic::Global::LevelProjectileControll>());
    shot->SpawnProjectileAtCatapult(side, muzzle, 1);
    return shot;
  }
  // Level and to the left, at 80 a second.
  static Ref<BaseProjectile> Fire(Ref<BaseProjectile> shot, int passes = 0) {
    shot->Shoot(Vector2{-80, 0} * shot->GetBody()->Mass(), false);
    shot->GetBody()->SetGravityScale(0);
    if (passes > 0) shot->SetCanIgnoreShield(passes);
    return shot;
  }
  static Ref<BaseProjectile> FireAt(Vector2 target, int passes = 0, GameSide side = GameSide::AI) {
    return Fire(Load(side, target + Vector2{16, 0}), passes);
  }

  // One of the player's, in the open air.
  template <class Kind = Logic::Shield::ShieldBase>
  Ref<Kind> Raise(const std::string& path) {
    Ref<Kind> shield = Copy(Content::LoadTemplate(path), air, {})->Get<Kind>();
    shield->InitShield(*player);
    shield->Activate(false);
    Wait(0.6f);
    return shield;
  }

  const Vector2 air{10, 5};
};
