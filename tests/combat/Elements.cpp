/*
 * Checks the elemental effects: acid, electricity, black holes, frost, lasers, rays, energy
 * fields, repellers and fire zones. Many tests attach a reaction to a loaded stone through On and
 * hand it a part directly, so no flight has to succeed first. Others start a pooled or copied
 * template and use waits to fix the time at which it acts, ends or goes back to the pool. Units
 * made without a side belong to the AI, so loops over both sides expect the player's effect to
 * work and the AI's to spare them. The last test compares the effect names in code and content
 * with the templates that can be loaded.
 */
#include <filesystem>
#include <fstream>
#include <regex>
#include <set>

#include "game/combat/detonation/FrozenEffect.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/EffectsCollection.h"
#include "game/combat/explosions/EnergeticBallExplosion.h"
#include "game/combat/frost/FrozenPart.h"
#include "game/combat/frost/MaskController.h"
#include "game/combat/particles/AcidParticle.h"
#include "game/combat/particles/ParticleWaitForInsideCamera.h"
#include "game/combat/rays/LaserWeapon.h"
#include "game/combat/rays/LightningRayController.h"
#include "game/combat/reactions/AcidEffectContactsReaction.h"
#include "game/combat/reactions/BlackHoleEffectContactsReaction.h"
#include "game/combat/reactions/ElectricityEffectContactReaction.h"
#include "game/combat/repel/ProjectileRepeller.h"
#include "game/combat/trails/ProjectileFireZone.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/CircleCollider.h"
#include "tests/combat/CombatTest.h"

class Elements : public CombatTest {
 protected:
  using Kind = EffectManager::EffectsType;

  static Ref<WeaponPart> PartOf(Ref<SimpleWeaponGeneric> unit) { return unit->weaponParts.front(); }
  // The reaction is initialized before its variables are reset, and it comes back ready to be
  // called without a contact.
  template <class Reaction>
  Reaction& On(Ref<BaseProjectile> projectile) {
    Reaction& reaction = projectile->object.Add<Reaction>();
    reaction.Initialize(projectile->object);
    reaction.ResetVariables();
    return reaction;
  }
};

// After one second the warm part has lost about 15 and the cold one about 25.5, which is 1.7 times
// as much. The freeze of 9 outlasts the wait, so the factor holds for the whole second.
TEST_F(Elements, AcidEatsAFrozenPartFaster) {
  Ref<WeaponPart> warm = PartOf(MakeUnit({{0, 0}})), cold = PartOf(MakeUnit({{9, 0}}));
  cold->SetFrozen(9, true, false, false);
  auto& acid = On<AcidEffectContactsReaction>(Load(ProjectileType::Stone, {-20, 0}));
  acid.OnDetectWeaponPart(*warm);
  acid.OnDetectWeaponPart(*cold);
  Wait(1);
  EXPECT_NEAR(100 - warm->GetHealth(), 15, 1);
  EXPECT_NEAR(100 - cold->GetHealth(), 25.5f, 1.5f);
}

// A new unit for each side, because the player's shot halves the health and leaves the black hole
// flag set.
TEST_F(Elements, BlackHolesAndElectricitySpareTheirOwnSide) {
  for (GameSide side : {GameSide::AI, GameSide::Player1}) {
    Ref<WeaponPart> part = PartOf(MakeUnit({{0, 0}}));
    Ref<BaseProjectile> shot = Load(ProjectileType::Stone, {-20, 0}, side);
    auto& current = On<ElectricityEffectContactReaction>(shot);
    current.SetOwner(side);
    current.OnObjectDetected(*part->Get<Collider>());
    EXPECT_EQ(part->GetHealth(), side == GameSide::AI ? 100 : 50);
    On<BlackHoleEffectContactsReaction>(shot).OnDetectWeaponPart(*part);
    EXPECT_EQ(part->isUnderBlackHoleEffect, side != GameSide::AI);
  }
}

// Of the parts at 4 and 15 only the near one may freeze. The waits then bracket the life of the
// mask: it is still active after 6.7 seconds and back in the pool after 7.3.
TEST_F(Elements, AFrostChargeFreezesWhatIsNearUnderAMaskThatFollowsAndGoes) {
  Ref<SimpleWeaponGeneric> unit = MakeUnit({{4, 0}, {15, 0}});
  unit->partForCheckWeaponCanGetDamage = PartOf(unit);
  Ref<BaseProjectile> charge = Copy(Content::LoadTemplate("Range/FrostCharge"))->Get<BaseProjectile>();
  charge->InitProjectileInPool(projectiles);
  Park(charge, {0, 0});
  auto frost = charge->Get<Logic::Projectile::Effects::FrozenEffect>();
  frost->Initialize(*charge);
  frost->Detonate();
  Wait(0.2f);
  EXPECT_TRUE(PartOf(unit)->IsFrozen());
  EXPECT_FALSE(unit->weaponParts[1]->IsFrozen());
  EXPECT_TRUE(frost->pointEffector->Enabled());
  // Resetting ends the pull at once but not the ice, whose mask is still checked below.
  frost->ResetEffect();
  EXPECT_FALSE(frost->pointEffector->Enabled());

  Ref<MaskController> mask = FindAny<MaskController>();
  // Moved after freezing, so the mask reaches height 3 only if it keeps following the part.
  PartOf(unit)->transform.SetPosition({4, 3});
  Wait(6.5f);
  EXPECT_NEAR(mask->transform.Position().y, 3, 0.01f);
  EXPECT_TRUE(mask->IsActive());
  Wait(0.6f);
  EXPECT_TRUE(ObjectPools::IsInPool(mask->object));
}

// The ice remembers the setting that it found, Inside, and switches the part to Outside. A change
// made through the ice in the meantime reaches the part but does not replace what is remembered,
// so release brings back Inside and not None.
TEST_F(Elements, IceGivesItsPartTheMaskSettingBack) {
  SpriteRenderer& look = SceneObject::Create("Part").Add<SpriteRenderer>();
  look.mask = MaskInteraction::Inside;
  Ref<FrozenPart> ice = FrozenPart::GetOrCreate(look.transform, look);
  EXPECT_EQ(look.mask, MaskInteraction::Outside);
  ice->SetMaskInteraction(MaskInteraction::None);
  EXPECT_EQ(look.mask, MaskInteraction::None);
  ice->Releace();
  EXPECT_EQ(look.mask, MaskInteraction::Inside);
}

// The alpha is taken over when the ice is made and again while it lasts. It is copied, not
// calculated, hence the exact comparison.
TEST_F(Elements, IceIsAsFaintAsItsPart) {
  SpriteRenderer& look = SceneObject::Create("Part").Add<SpriteRenderer>();
  look.color.a = 0.2f;
  Ref<FrozenPart> ice = FrozenPart::GetOrCreate(look.transform, look);
  EXPECT_EQ(ice->EffectRenderer()->color.a, 0.2f);
  look.color.a = 0.7f;
  Wait(0.05f);
  EXPECT_EQ(ice->EffectRenderer()->color.a, 0.7f);
}

TEST_F(Elements, ALaserSwitchedOnLateAimsFromItsMuzzleAndOwesNoTicks) {
  Ref<WeaponPart> part = PartOf(MakeUnit({{10, 15}}));
  auto gun = Copy(Content::LoadTemplate("Range/LaserGun"), {-20, 15}, {})->Get<LaserWeapon>();
  // Idle time before the laser is switched on. Damage ticks saved up over these 5 seconds would
  // take more than the 20 that are allowed below.
  Wait(5);
  gun->ActivateLaser();
  Wait(1.5f);
  EXPECT_EQ(part->GetHealth(), 80);
  // The beam ends on the near edge of the part, 1 before its centre at 10.
  EXPECT_NEAR(gun->endPoint->transform.Position().x, 9, 0.1f);
  gun->ignoreTag = {"CatapultPart"};
  Wait(2);
  EXPECT_EQ(part->GetHealth(), 80);
}

// The player's drop hits the unit and must be in the pool about 2 seconds later. The AI's drop
// passes through its own unit, so by then it has hit nothing and is still out.
TEST_F(Elements, ADropPassesItsOwnSideEtchesTheOtherAndGoesBackEvenWithoutAnEffect) {
  for (GameSide side : {GameSide::AI, GameSide::Player1}) {
    Ref<SimpleWeaponGeneric> unit = MakeUnit({{5, 0}});
    auto drop = EffectManager::GetContinuosEffect(Kind::AcidParticle, {2, 0})->Get<AcidParticle>();
    // Without an effect to play, the way back to the pool must not depend on one.
    drop->acidEffect = nullptr;
    drop->InitializeParticle(side);
    Wait(0.05f);
    drop->ActivateAcidPart({20, 0});
    Wait(0.6f);
    EXPECT_EQ(PartOf(unit)->isUnderAcid, side != GameSide::AI);
    Wait(1.5f);
    EXPECT_EQ(ObjectPools::IsInPool(drop->object), side != GameSide::AI);
    // The next pass puts its unit in the same place.
    Destroy(unit->object);
  }
}

// The target is destroyed at once, yet the ray has to live on for more than 0.5 seconds and cancel
// its token before 0.8. The second use would fail its first check if the ray kept the cancelled
// token of the first.
TEST_F(Elements, ARayCallsOffItsShocksWhenItGoesAndOutlivesItsEnds) {
  for (int use = 0; use < 2; use++) {
    auto ray = EffectManager::GetContinuosEffect(Kind::LightningRay, {})->Get<LightningRayController>();
    SceneObject& target = SceneObject::Create("Target");
    ray->SetSides(*launcher, target.transform, 0.2f);
    CancellationToken token = ray->CancellationToken();
    Destroy(target);
    Wait(0.5f);
    EXPECT_FALSE(token.IsCancellationRequested());
    Wait(0.3f);
    EXPECT_TRUE(token.IsCancellationRequested());
  }
}

TEST_F(Elements, AnEnergyFieldSwallowsOnlyTheOtherSidesShotsAndRestsUntilItGoesOff) {
  for (GameSide side : {GameSide::AI, GameSide::Player1}) {
    auto field = ObjectPools::GetOrCreate(Content::LoadTemplate("Effects/EnergyField"))
                     ->Get<Logic::Projectile::Extensions::EnergeticBallExplosion>();
    // On the second pass this also tells whether a field that went off before came back with its
    // pull switched off.
    EXPECT_FALSE(field->pullEffector->Enabled());
    Ref<BaseProjectile> shot = Load(ProjectileType::Stone, {-5, 0}, side);
    // Without an impulse the shot stays near the field, so a shot that ends in the pool was
    // swallowed and did not fly off.
    shot->Shoot({}, false);
    field->Init(GameSide::Player1, {});
    field->Explode();
    Wait(0.9f);
    EXPECT_EQ(shot->IsInPool(), side == GameSide::AI);
    EXPECT_TRUE(ObjectPools::IsInPool(field->object));
  }
}

// A refused attempt must leave the shot fit for the allowed one. Thrown back, it counts as
// launched by the AI and is slower than the 10 it came with, and its damage drops along with the
// speed.
TEST_F(Elements, ARepellerThrowsBackOnlyWhileAllowed) {
  auto& repeller = SceneObject::Create("Blade").Add<Logic::Projectile::ProjectileRepeller>();
  Ref<BaseProjectile> shot = Load(ProjectileType::Stone, {0, 0});
  shot->Shoot({100, 0}, false);
  repeller.SetIsRepellingAllowed(false);
  EXPECT_FALSE(repeller.TryRepel(shot));
  repeller.SetIsRepellingAllowed(true);
  EXPECT_TRUE(repeller.TryRepel(shot));
  EXPECT_NEAR(shot->GetBody()->Velocity().x, -6, 2);
  EXPECT_EQ(shot->GetLaunchedSide(), GameSide::AI);
  EXPECT_LT(shot->GetProjectileDefaultDamage(), 9);  // as fast as it came, 10
  EXPECT_LT(shot->GetBody()->Velocity().x, 0);
}

TEST_F(Elements, AFireZoneIgnitesNothingWhileAMagnetHoldsItsProjectile) {
  Ref<WeaponPart> part = PartOf(MakeUnit({{9, 0}}));
  Ref<BaseProjectile> shot = Load(ProjectileType::Stone, {0, 0});
  auto& zone = SceneObject::Create("Zone").Add<Logic::Projectile::Additional::ProjectileFireZone>();
  zone.fireZoneCollider = zone.object.Add<CircleCollider>();
  zone.InitializeFireZone(shot);
  zone.ActivateFireZone();
  // Held comes first: once the part burns, the other case could no longer be told apart.
  for (bool isHeld : {true, false}) {
    shot->IsInMagneticField = isHeld;
    zone.OnTriggerEnter(*part->Get<Collider>());
    EXPECT_NE(part->isOnFire, isHeld);
  }
}

TEST_F(Elements, AWaitingEffectPlaysOnceAllOfItIsInView) {
  SceneObject& effect = SceneObject::Create("Effect");
  ParticleSystem& particles = effect.Add<ParticleSystem>();
  effect.Add<ParticleWaitForInsideCamera>().localSpaceRect = {-2, -2, 4, 4};
  // From above downwards, since particles that had started in view could still be playing when
  // moved out. At 22 a piece of the rectangle is outside the view, at 20 all of it fits.
  for (float height : {22, 20}) {
    effect.transform.SetPosition({0, height});
    Wait(0.1f);
    EXPECT_EQ(particles.IsPlaying(), height == 20);
  }
}

TEST_F(Elements, EveryKindOfEffectThatCodeOrContentNamesHasItsTemplate) {
  // The first group catches enumerators in code, as in Kind::AcidParticle, and the second catches
  // values in content whose key has effect in it, as in "hitEffect": "Smoke". Just one of them
  // matches at a time, so joining both yields the name.
  const std::regex named(R"re((?:EffectsType|Kind|Effects?)::(\w+)|[eE]ffect\w*": "(\w+)")re");
  std::set<std::string> names;
  for (const char* folder : {"game", "content/Prefabs", "content/Data"})
    for (const auto& file : std::filesystem::recursive_directory_iterator(Content::Folder() / ".." / folder)) {
      std::ifstream text(file.path());
      for (std::string line; file.is_regular_file() && std::getline(text, line);) {
        // Both halves of the pattern need one of these two pieces of text, so skipping other lines
        // loses nothing and spares the slow regular expression.
        if (line.find("ffect") == line.npos && line.find("Kind::") == line.npos) continue;
        for (std::sregex_iterator match(line.begin(), line.end(), named), end; match != end; ++match)
          names.insert((*match)[1].str() + (*match)[2].str());
      }
    }
  // Guards against a scan that read nothing, with which every kind below would pass as unnamed.
  EXPECT_TRUE(names.contains("LightningRay"));
  for (Kind kind : ValuesOf<Kind>()) {
    std::string name = ToText(kind);
    // A kind without a template is accepted as long as nobody names it. Names that belong to other
    // enums do no harm, because the loop goes over the kinds and not over the names.
    EXPECT_TRUE(kind == Kind::None || !names.contains(name) || Content::LoadTemplate("Effects/" + name)) << name;
  }

  const EffectsCollection& rare = EffectsCollection::Instance();
  for (auto path : {rare.ShopTeleport, rare.electroshockPart, rare.PaladinRevive, rare.PaladinReviveTankMode,
                    rare.PaladinDemolitionWave, rare.PaladinDemolitionWaveEffect})
    EXPECT_TRUE(path.LoadFromResources() && path.LoadFromResources()->Prefab()) << path.Value();
}
