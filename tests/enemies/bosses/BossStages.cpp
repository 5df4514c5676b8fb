/*
 * Tests a multi-storey boss assembled by hand from bare scene objects, so the numbers in the
 * checks follow from the fields set here and not from a finished template. The fixture stacks
 * three stages, adds a wheel, cannon, roof, debris and charge, and wakes the whole only when it is
 * wired up. The tests then call the stages directly with hits, charges and new lives, and read
 * back health, joints and wheel speed. Calling SetCatapultUpgrade or ActivateStage again stands
 * for the start of the next life.
 */
#include "game/characters/operators/angle/BossCharacter.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/part/BossPart.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/bosses/stages/BossFiveStages.h"
#include "game/enemies/bosses/stages/BossStage.h"
#include "game/level/objects/Explosive.h"
#include "runtime/animation/AnimationController.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/HingeJoint.h"
#include "runtime/physics/joints/WheelJoint.h"
#include "tests/enemies/EnemyTest.h"

namespace {

// A base that hangs in the air, and two floors of two blocks on it. The top one has a cannon.
class BossStages : public EnemyTest {
 protected:
  // The root stays inactive until the last line, so its components wake with their fields and
  // references already filled. The order matters further down too: the wheel, cannon, roof and
  // charge index into stages, and the projectile pool is made before InitializeWeapon receives it.
  void SetUp() override {
    EnemyTest::SetUp();
    SceneObject& root = SceneObject::Create("Boss");
    root.SetActive(false);
    boss = root.Add<Logic::Weapon::BossFiveStages>();
    boss->SetCatapultName("BossFiveStages");
    // Equal bounds take the chance out of the cooldown.
    boss->MinCooldown = boss->MaxCooldown = 1;
    for (int index = 0; index < 3; index++) stages.push_back(AddStage(index));
    boss->bossStagesList = stages;
    AddWheel();
    AddCannon(*stages[2]);
    AddRoof(*stages[2]);
    stages[0]->mainDestroyedPartsHolder = AddDebris(*stages[0]);
    stages[0]->explosive =
        Copy(Content::LoadTemplate("Enemy/Charge"), stages[0]->transform)->Get<Logic::Additional::Explosive>();
    projectiles->GenerateSpecialAIPool({ProjectileType::Steel}, "BossFiveStages", false);
    boss->InitializeWeapon(projectiles, root.Add<EnemyWeaponController>());
    boss->SetCatapultUpgrade(1);
    root.SetActive(true);
  }

  static SceneObject& Child(Transform& parent, Vector2 place = {}) {
    SceneObject& child = SceneObject::Create("Piece");
    child.transform.SetParent(parent);
    child.transform.SetLocalPosition(place);
    return child;
  }
  // Stages must be added from the bottom up, because a new wall is jointed to the wall on the same
  // side of stages.back(). Stage 1 sits at height 2 and stage 2 at height 4, each with walls at x
  // 0 and 4.
  Ref<BossStage> AddStage(int index) {
    BossStage& stage = Child(boss->transform, {0, 2.0f * index}).Add<BossStage>();
    stage.stageMainMaximumHealth = 300;
    stage.visibilityDetectPoint = stage.transform;
    stage.mainPartsHolder = Child(stage.transform);
    for (int side = 0; side < 2; side++) {
      SceneObject& wall = Child(stage.mainPartsHolder->transform, {4.0f * side, 0});
      wall.SetTag("CatapultPart");
      wall.SetLayer(Layers::Number("BossPart"));
      // The static walls of stage 0 hold the tower in the air without any ground. The walls above
      // are dynamic, so they can fall once the joint below them lets go.
      wall.Add<Body>().SetKind(index == 0 ? BodyKind::Static : BodyKind::Dynamic);
      wall.Add<BoxCollider>().SetSize({2, 2});
      if (index > 0) wall.Add<FixedJoint>().SetConnectedBody(stages.back()->stageMainParts[side]->Get<Body>());
      stage.stageMainParts.push_back(wall.Add<BossPart>());
      stage.stageMainParts.back()->jointCanConnect = true;
    }
    return stage;
  }
  // The wheel hangs on the first wall of the base, so AddStage(0) must have run. The mass of 10
  // and motor speed of -100 are the starting values that the level raises to 13 and -280 in the
  // tests.
  void AddWheel() {
    SceneObject& object = Child(stages[0]->transform, {0, -3});
    object.Add<Body>().SetMass(10);
    wheel = object.Add<WheelJoint>();
    wheel->SetConnectedBody(stages[0]->stageMainParts[0]->Get<Body>());
    wheel->motor = {-100, 1000};
    stages[0]->bossWheels = {object};
  }
  // The barrel gets a holder object of its own between it and the stage. It is kinematic, so it
  // stays in place without a joint to the walls, and the gunner is a separate copy whose death the
  // cannon test checks.
  static void AddCannon(BossStage& stage) {
    SceneObject& barrel = Child(Child(stage.transform, {-5, 0}).transform);
    barrel.Add<Body>().SetKind(BodyKind::Kinematic);
    barrel.Add<HingeJoint>().limits = {0, 30};
    stage.cannonLauncher = barrel.Add<BossPart>();
    stage.cannonLauncher->isCriticalPart = true;
    stage.projectilePosition = barrel.transform;
    Ref<SceneObject> gunner = Copy(Content::LoadTemplate("Characters/RedStickman"), stage.transform);
    gunner->Get<Animator>()->controller = Content::Load<AnimationController>("Animations/Characters/Mortar");
    gunner->transform.SetLocalPosition({12, 0, 0});
    stage.character = gunner->Add<Logic::Character::BossCharacter>();
  }
  // The roof has its own health of 100 beside the 300 of the walls, and its own holder, which is
  // what gets hidden when the roof breaks.
  static void AddRoof(BossStage& stage) {
    stage.stageRoofMaximumHealth = 100;
    stage.roofPartsHolder = Child(stage.transform, {0, 2});
    SceneObject& tile = Child(stage.roofPartsHolder->transform);
    tile.Add<Body>().SetKind(BodyKind::Kinematic);
    stage.stageRoofParts = {tile.Add<BossPart>()};
    stage.roofDestroyedPartsHolder = AddDebris(stage);
  }
  // One splinter is copied in below the debris, which is the particle the roof test finds at index
  // 0. The zone position of the stage is set here as well, so both callers get it.
  static Ref<WeaponDebris> AddDebris(BossStage& stage) {
    stage.clearZonePosition = stage.transform;
    WeaponDebris& debris = Child(stage.transform, {0, 3}).Add<WeaponDebris>();
    Copy(Content::LoadTemplate("Debris/Splinter"), debris.transform);
    return debris;
  }
  static void Hit(BossPart& piece, float force) { piece.PartHit(nullptr, force, false, false); }

  Ref<Logic::Weapon::BossFiveStages> boss;
  std::vector<Ref<BossStage>> stages;
  Ref<WheelJoint> wheel;
};

}  // namespace

// The second pass repeats the same calls on the same objects. If the upgrade were applied to the
// already raised values, health, mass and speed would grow again and differ from the first pass.
TEST_F(BossStages, HealthAndWheelsGrowWithTheLevelButNotFromLifeToLife) {
  for (int life = 0; life < 2; life++) {
    boss->SetCatapultUpgrade(1);
    stages[0]->StartWeaponMoving(-30, 2, 1);
    EXPECT_EQ(stages[0]->StageMainHealth(), 900);
    EXPECT_EQ(stages[1]->StageMainHealth(), 340);
    EXPECT_FLOAT_EQ(wheel->Get<Body>()->Mass(), 13);
    EXPECT_FLOAT_EQ(wheel->motor.speed, -280);
  }
}

// Stage 1 starts with 340. A hit of 200 on one wall leaves 140 as read from the other, and 140
// more on that other wall brings the shared health to zero. Stage 2 then loses its support and
// must be joined to the walls of stage 0, while the wheel stands still until the fall is over.
TEST_F(BossStages, WallsShareOneHealthAndTheStageAboveDropsOntoTheNext) {
  stages[0]->StartWeaponMoving(-30, 2, 1);
  Hit(*stages[1]->stageMainParts[0], 200);
  EXPECT_EQ(stages[1]->stageMainParts[1]->StageHP(), 140);
  Hit(*stages[1]->stageMainParts[1], 140);
  EXPECT_TRUE(stages[1]->StageMainDestroyed);
  EXPECT_TRUE(stages[2]->IsJointRedirecting());
  EXPECT_EQ(wheel->motor.speed, 0);

  // The speed is already 0 here. A pause that stored the current speed once more would bring back
  // 0 instead of -280.
  stages[0]->PauseMovement();  // a second pause must not forget the speed
  ASSERT_TRUE(Within(3, [this] { return !stages[2]->IsJointRedirecting(); }));
  Ref<FixedJoint> joint = stages[2]->stageMainParts[0]->Get<FixedJoint>();
  EXPECT_EQ(joint->ConnectedBody(), stages[0]->stageMainParts[0]->Get<Body>());
  EXPECT_FLOAT_EQ(wheel->motor.speed, -280);

  boss->SetCatapultUpgrade(1);
  EXPECT_EQ(joint->ConnectedBody(), stages[1]->stageMainParts[0]->Get<Body>()) << "stacked anew for its next life";
}

// The launcher is hit directly, so the 100 must come off its own health: the walls of the same
// stage still read 300, while the gunner dies and no further shot comes.
TEST_F(BossStages, ACannonShootsUntilItsOwnHealthIsGone) {
  stages[0]->StartWeaponMoving(-30, 2, 1);
  Ref<BaseProjectile> shell = NextShot();
  ASSERT_TRUE(shell);
  EXPECT_LT(shell->GetBody()->Velocity().x, -50);
  Hit(*stages[2]->cannonLauncher, 100);
  EXPECT_EQ(stages[2]->StageMainHealth(), 300);
  EXPECT_TRUE(stages[2]->character->IsKilled());
  EXPECT_FALSE(NextShot());
}

// The rows cover both sides of each limit. Without justBase, 600 ends at 500 although half would
// be 300, and 2100 ends at its half, 1050. With justBase, 900 is cut to 200 but 150 is left as it
// is, so the charge does not raise a low health.
TEST_F(BossStages, AChargeSetsTheHealthOfTheBase) {
  struct Row {
    bool justBase;
    float before, after;
  };
  for (Row row : {Row{false, 600, 500}, Row{false, 2100, 1050}, Row{true, 150, 150}, Row{true, 900, 200}}) {
    stages[0]->stageMainMaximumHealth = row.before;
    // Activating after the maximum is changed makes the stage start from the new value.
    stages[0]->ActivateStage(false);
    stages[0]->StartKamikadzeCharge(row.justBase);
    EXPECT_EQ(stages[0]->StageMainHealth(), row.after);
  }
}

// The hit of 100 equals the whole roof health, so it breaks at exactly zero. The splinter must be
// hidden before and shown after, and the walls keep their 300.
TEST_F(BossStages, ARoofBreaksByItselfIntoDebrisAndIsBackInTheNextLife) {
  BossStage& top = *stages[2];
  top.ActivateStage(true);
  Ref<WeaponDebrisParticle> splinter = top.roofDestroyedPartsHolder->particleList.at(0);
  EXPECT_FALSE(splinter->object.IsActive());
  Hit(*top.stageRoofParts[0], 100);
  EXPECT_FALSE(top.roofPartsHolder->IsActive());
  EXPECT_TRUE(splinter->object.IsActive());
  EXPECT_EQ(top.StageMainHealth(), 300);
  top.ActivateStage(true);
  EXPECT_TRUE(top.roofPartsHolder->IsActive());
}

// The explosion hides the charge and the walls. The next activation has to reset the exploded flag
// and also put the charge back under its stage, or it would not travel with the base.
TEST_F(BossStages, TheBaseBlowsUpAtTheTowerAndHasItsChargeAgainInTheNextLife) {
  BossStage& base = *stages[0];
  base.PlayerTowerTouched();
  ASSERT_TRUE(Within(1, [&] { return !base.explosive->object.IsActive(); }));
  EXPECT_TRUE(base.explosive->IsExploded());
  EXPECT_FALSE(base.mainPartsHolder->IsActive());
  base.ActivateStage(false);
  EXPECT_FALSE(base.explosive->IsExploded());
  EXPECT_EQ(base.explosive->transform.Parent(), Ref<Transform>(base.transform));
}
