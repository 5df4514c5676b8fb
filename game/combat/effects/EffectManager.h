/*
 * Offers effects by kind through static calls, so that game code needs neither a template nor the
 * manager's instance. The calls differ in what they leave to the caller: some give a bare
 * template, some a builder to be finished, some an instance that goes back to its pool by itself,
 * and some one that has to be returned. The templates are loaded together in Initialize and looked
 * up by number afterwards. The singleton also holds the routine of the current ghost.
 */
#pragma once
#include "game/core/pools/InitializationSettings.h"
#include "game/core/util/Singleton.h"

class WeaponPart;

// Shows an effect at a place: EffectManager::PlayEffect(EffectManager::EffectsType::WoodHit, place, 2). Each kind is
// the template of that name in Prefabs/Effects. One without a template is reported, and an object that shows nothing
// stands in for its instance, so that no caller has to ask. Delays are seconds of game time until it is back in its
// pool.
class EffectManager : public Singleton<EffectManager> {
 public:
  // A kind's number is its slot in LinkOnObject and its name is the end of its template's path, so
  // neither can change alone. The numbers run from 0 to 161 without a gap; one left out would
  // shift the templates of those behind it. A new kind therefore takes 162 and stands before None,
  // which has no slot and whose 9999 must stay beyond the end of the list.
  INNER_ENUM(EffectsType, WoodDestroy = 0, WoodHit = 1, CharacterHit = 2, Explosion = 3, Explosion_2 = 4,
             CannonShoot = 5, CannonShootTower = 6, Stars = 7, StoneDestroy = 8, SteelCoreTrail = 9, BulletShell = 10,
             BulletCollision = 11, Coin = 12, BrokenPart = 13, FireOnCatapult = 14, FireOnParticle = 15,
             FireOnCharacter = 16, AcidBarrelDestroy = 17, AcidOnCatapult = 18, AcidOnCharacter = 19,
             BlackHoleExplosion = 20, Glow = 21, LightningRay = 22, TeslaExplosion = 23, DailyRewardBoxOpen = 24,
             FrozenExplosion = 25, HarpoonExplosion = 26, ExplosionDynamite = 27, ExplosionSteel = 28,
             SteelExplodeTrail = 29, FireStoneHit = 30, FireHarpoonHit = 31, AcidHarpoonHit = 32,
             ShieldDestruction = 33, ShieldReflect = 34, ExplosionGroundMine = 35, BonusBirdKilled = 36,
             AcidParticle = 37, LeftPlayerFirework = 38, RightPlayerFirework = 39, Aim = 40, PopupMultikillText = 41,
             PopupMultikillTextRightHand = 42, MapCloud = 43, PopupMoney = 44, Star = 45, ProjectilePlasmaDestroy = 46,
             LightningTeslaCatapult = 47, Teleporter_aim = 48, PopupBoards = 49, FlyMoney = 50, DirtSplashes = 51,
             WormDirtOut = 52, WormDirtIn = 53, WormDirtOutBurst = 54, DemolisherHit = 55, ClusterBombExplosion = 56,
             SawWoodHit = 57, SawMetalHit = 58, MapIslandSummer = 59, MapIslandAutumn = 60, MapIslandWinter = 61,
             DirtExplosion = 62, DirtTrail = 63, SawFireTrail = 64, TowerHeal = 65, IceCannonShoot = 66,
             IceExplosion = 67, SnowGunShoot = 68, SnowSplashes = 69, FireMachineGun = 70, Rain = 71, UISalute = 72,
             PresentExplode = 73, MapIslandSpring = 74, MapAnimationSummer = 75, MapAnimationAutumn = 76,
             MapAnimationWinter = 77, MapAnimationSpring = 78, MapAnimationWinter1 = 79, Tower_IceCannonShoot = 80,
             GeneratorShieldDestruction = 81, GeneratorProjectilePlasmaDestroy = 82, ElectromagneticShoot = 83,
             Shoot = 84, HorizontalDestroyedDust = 85, FallWoodParts = 86, MagneticExplosion = 87, MagneticShot = 88,
             BallLightningExplosion = 89, EnergeticBallExplosion = 90, EnergeticBallHardenedExplosion = 91,
             EnergeticBallFireExplosion = 92, EnergeticBallTeslaExplosion = 93, PlayerRocketAcidExplosion = 94,
             NuclearExplosion = 95, GoldFall = 96, GoldFall2 = 97, SecretLevelCard = 98, ShieldDestructionPortal = 99,
             GoldFall3 = 100, MagneticSunExplosion = 101, SandOut = 102, EnemyBugSpawn = 103,
             PyramideSandStormShowing = 104, IceProjectileExplosion = 105, MummyHit = 106, RopeLineRenderer = 107,
             Chain = 108, TowerLaserShot = 109, TowerLaserBombExplosion = 110, BundleOfEnergyExplosion = 111,
             WormDirtOutDesert = 112, BunchOfCoins = 113, GausShot = 114, GausTrailSteel = 115,
             GausTrailAntimatter = 116, GausTrailTracer = 117, GausTrailHoming = 118, FireStream = 119,
             PopupEnergy = 120, FuryRepair = 121, FuryBase = 122, MagicExplosion = 123, MagicTrail = 124,
             MagicShot = 125, FlyJewels = 126, ExplosionBigFireball = 127, PopupTickets = 128, AnubisPortal = 129,
             RocketEngine = 130, FrozenPart = 131, BubbleBurst = 132, UIFlyingReward = 133, BoosterReduceColdown = 134,
             BoosterHealthUpStickman = 135, BoosterHealthUpCatapult = 136, BoosterHealthUpTowerHeart = 137,
             BoosterHealthUpTowerSparks = 138, BoosterHealStickman = 139, BoosterHealCatapult = 140,
             BoosterHealTower = 141, BoosterHealingPotion = 142, BoosterHealthUpAll = 143, BoosterHealAll = 144,
             BoosterRevive = 145, BoosterHeart = 146, BoosterBrokenHeart = 147, BoosterReduceHealth = 148,
             BoosterBlessing = 149, BoosterCrystalAnnihilation = 150, FuryBaseCatapult = 151, BoosterElectricity = 152,
             BoosterLightningStrikeExplosion = 153, BoosterShootRateUp = 154, BoosterReduceDamage = 155,
             BoosterDebuffCloud = 156, TankMineExplosion = 157, HayExplosion = 158, FlyEther = 159,
             PopupArtifacts = 160, FlyArtifacts = 161, None = 9999)

  std::string effectResourcePath = "Effects/";
  // The path is put before the kind's name as it is, so it has to end with its slash: "Effects/"
  // and WoodHit give "Effects/WoodHit".
  FIELDS(EffectManager, Singleton, effectResourcePath)

  // Templates; these are empty when there is none.
  static Ref<SceneObject> GetEffectPrefab(EffectsType type);
  // Unlike the longer overloads, this gives the shared template and not an instance. Whatever is
  // changed on it shows in later effects of that kind.
  static Ref<SceneObject> GetEffect(EffectsType type) { return GetEffectPrefab(type); }
  static Ref<SceneObject> GetAimingPrefab() { return GetEffectPrefab(EffectsType::Aim); }

  // Nothing appears until GetOrCreate is called on the result. No place, rotation or scale is set
  // yet, and a reused instance may still have those of its last use, so the caller sets what
  // matters to him, as Electriciable does.
  static Pooling::InitializationSettings GetEffectWithInit(EffectsType type);

  static void PlayEffect(EffectsType type, Vector2 position, float delay);  // -1: it stays
  // The type of the fourth argument picks the overload: a bool asks for the template's own
  // rotation, a float is an angle. A plain 90 or 90.0 fits both equally and does not compile;
  // write 90.0f.
  static void PlayEffect(EffectsType type, Vector2 position, float delay, bool useTemplateRotation);
  // The angle turns the effect about the z axis and replaces the template's rotation.
  static void PlayEffect(EffectsType type, Vector2 position, float delay, float angle);
  static void PlayEffectAsPlayer(EffectsType type, Vector2 position, float delay);  // mirrored
  // Copies that belong to no pool, and go with their parent.
  static void PlayEffect(EffectsType type, Vector2 position, Ref<Transform> parent);
  // The angles are Euler angles for x, y and z; the overload without them passes zeros.
  static void PlayEffect(EffectsType type, Vector2 position, Vector3 angles, Ref<Transform> parent);

  static Ref<SceneObject> GetEffect(EffectsType type, Vector2 position, float delay, bool useTemplateRotation);
  // The scale replaces the template's on all three axes and does not multiply it: 0.5 on a
  // template scaled 2 gives 0.5.
  static Ref<SceneObject> GetEffect(EffectsType type, Vector2 position, float delay, float scale);
  // The caller returns these.
  static Ref<SceneObject> GetContinuosEffect(EffectsType type, Vector2 position);
  // The instance has no return set, so it stays out of the pool until someone gives it back.
  // PlayEffect with a delay of -1 leaves one in the same state, but gives its caller no reference
  // to it.
  static Ref<SceneObject> GetRopeEffect(EffectsType type, Vector2 position);

  // With isSubtract the text plays its other animation. Text and sorting are set only where the
  // template has a FloatingText or a Canvas.
  static void PlayPopUpTextEffect(Vector2 position, float scale, const std::string& text, float delay,
                                  bool isSubtract = false, bool isUI = false);
  // One popup shows at a time, for two seconds of game time unless the next one replaces it.
  static void MultiKillPopup(Vector2 position, const std::string& text, Ref<Transform> parentPanel);

  // Turns the view to and fro for half a second: so many degrees, jolts a second, and degrees of randomness.
  static void PlayCameraShakeEffect(float strength, int vibrato, float randomness);

  // A ghost hangs in its place and touches nothing. Whoever ends that early makes the unit solid again himself.
  static void SetGhostEffect(Ref<SceneObject> unit, float duration);
  static void StopGhostEffect();
  // Fades the part's object at once and keeps no handle, so StopGhostEffect has no hold on it.
  static void SetPartGhostEffect(WeaponPart& part);

  // Empties the list before filling it, so a repeated call, such as after a change of
  // effectResourcePath, leaves no old templates behind.
  void FillLinkArray();

 protected:
  void Initialize() override { FillLinkArray(); }

 private:
  // A slot may be empty when its template did not load; GetEffectPrefab warns each time such a one
  // is asked for.
  std::vector<Ref<SceneObject>> LinkOnObject;  // by kind
  RoutineHandle ghostEffect;
};
