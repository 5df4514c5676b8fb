/*
 * Checks which shots and clothes a clear zone removes and when, and that solid parts of templates
 * have the tags that zones rely on. The tests of shots hand a collider straight to the zone, so no
 * flight or physics decides the result; the test of clothes uses a real trigger. The last two go
 * through the game's own templates and need no level.
 */
#include <set>

#include "game/core/Tags.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/level/objects/ClearZone.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/level/props/SceneGround.h"
#include "runtime/content/Content.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/BoxCollider.h"
#include "tests/level/LevelTest.h"

namespace {
class ClearZones : public LevelTest {
 protected:
  using ClearZone = Logic::Additional::ClearZone;
  using Shot = Logic::Projectile::BaseProjectile;

  // Without a side the zone protects no weapon. Otherwise it gets one on an inactive object, which
  // serves only to tell the side.
  static ClearZone& Zone(GameSide protectedSide = GameSide::None) {
    ClearZone& zone = SceneObject::Create("Zone").Add<ClearZone>();
    if (protectedSide == GameSide::None) return zone;
    SceneObject& holder = SceneObject::Create("Weapon");
    holder.SetActive(false);
    auto& weapon = holder.Add<EnemyWeaponController>();
    weapon.weaponSide = protectedSide;
    zone.SetProtectingWeapon(weapon);
    return zone;
  }
  Shot& Send(ClearZone& zone, GameSide side, ProjectileType type = ProjectileType::Stone) {
    Ref<Shot> ball = projectiles->GetProjectileFromPlayerPool();
    ball->SpawnProjectileAtCatapult(side, projectiles->transform, 1);
    ball->object.SetTag("Projectile");
    ball->relatedDisabler = View::ObjectDisabler::Of(ball->object);
    // The shot comes from the player's pool whatever it is to stand for. It has the wanted type
    // only during the call and gets its own back, so that it returns to the pool as what it is.
    ProjectileType own = std::exchange(ball->projectileType, type);
    zone.OnTriggerEnter(ball->object.Add<BoxCollider>());
    ball->projectileType = own;
    return *ball;
  }
};
}  // namespace

TEST_F(ClearZones, TakeAtOnceOnlyWhatThreatensAPlayer) {
  using enum ProjectileType;
  constexpr GameSide AI = GameSide::AI, Player1 = GameSide::Player1, Player2 = GameSide::Player2;
  struct Case {
    GameSide protects, shooter;
    ProjectileType type;
    bool isAtTower, passes;
  };
  Begin({WaveOf({Targets(1)})});
  Wait(3);
  int row = 0;
  // The zone without a weapon takes a stone of the AI but lets a bomb and a burning harpoon pass,
  // and at a tower the player's stone too. A player's zone takes the other player's stone and
  // leaves its owner's, while the AI's zone takes none at once.
  for (Case each : {Case{GameSide::None, AI, Stone, false, false},
                    {GameSide::None, AI, Bomb, false, true},
                    {GameSide::None, AI, HarpoonFire, false, true},
                    {GameSide::None, Player1, Stone, true, true},
                    {AI, Player1, Stone, false, true},
                    {Player2, Player1, Stone, false, false},
                    {Player2, Player2, Stone, false, true}}) {
    ClearZone& zone = Zone(each.protects);
    zone.immidiateDestruction = true;
    zone.isTowerClearZone = each.isAtTower;
    Shot& ball = Send(zone, each.shooter, each.type);
    EXPECT_EQ(ball.object.IsActive(), each.passes) << "row " << row++;
    // A shot that was let through is still active and is put back before the next row takes one.
    if (each.passes) ball.ReturnToPool();
  }
}

TEST_F(ClearZones, GiveOtherSidesShotsAMoment) {
  Begin({WaveOf({Targets(1)})});
  Wait(3);
  ClearZone& zone = Zone(GameSide::AI);
  zone.isFastDestroy = true;
  Shot& own = Send(zone, GameSide::AI);
  Shot& foreign = Send(zone, GameSide::Player1);
  // The foreign shot is still there after 0.6 seconds and gone by 0.9, while a shot of the zone's
  // own side is not touched.
  Wait(0.6f);
  EXPECT_TRUE(foreign.object.IsActive());
  Wait(0.3f);
  EXPECT_FALSE(foreign.object.IsActive());
  EXPECT_TRUE(own.object.IsActive());
}

TEST_F(ClearZones, LeaveClothesThatAreStillWorn) {
  ClearZone& zone = Zone();
  zone.isFastDestroy = true;
  zone.object.Add<BoxCollider>().SetTrigger(true);
  // Clothes that are worn are kinematic, and those that have come off are dynamic. Only the second
  // kind may be cleared away.
  for (BodyKind kind : {BodyKind::Kinematic, BodyKind::Dynamic}) {
    SceneObject& hat = SceneObject::Create("Hat");
    hat.SetTag("Clothes");
    hat.Add<Body>().SetKind(kind);
    hat.Add<BoxCollider>();
    Wait(0.4f);
    EXPECT_EQ(hat.IsActive(), kind == BodyKind::Kinematic);
  }
}

TEST(SceneGround, MissesNoTagOnADefenceThatIsCarriedOff) {
  Ref<SceneObject> trap = Content::LoadTemplate("GroundDefence/SpikesFence");
  // Inactive parts are looked at too, as they may be switched on later.
  for (const Ref<Collider>& collider : trap->GetAllBelow<Collider>(Inactive::Include))
    EXPECT_FALSE(Logic::Additional::SceneGround::LacksTag(collider->object)) << collider->Name();
}

// The zones of units that fly or drive over them report what has no tag.
TEST(TankLevels, HaveATagOnAllThatIsSolid) {
  int zone = Layers::Number("EnemyWeaponLayer");
  std::filesystem::path prefabs = Content::Folder() / "Prefabs";
  std::set<std::string> untagged;
  for (const char* folder : {"TankLevels", "Landscapes"})
    for (const auto& file : std::filesystem::recursive_directory_iterator(prefabs / folder)) {
      if (!file.is_regular_file()) continue;
      // Templates are loaded by their path below the prefabs, without the extension.
      auto path = std::filesystem::relative(file.path(), prefabs).replace_extension();
      // Only a collider that is solid, has no tag and is on a layer that meets the zone's counts.
      // All of them are gathered first, so that a failure names each one.
      for (const Ref<Collider>& collider : Content::LoadTemplate(path)->GetAllBelow<Collider>(Inactive::Include))
        if (!collider->IsTrigger() && collider->object.HasTag(Tags::Untagged) &&
            Layers::Meet(collider->object.Layer(), zone))
          untagged.insert(path.string() + ": " + collider->Name());
    }
  EXPECT_EQ(untagged, std::set<std::string>());
}
