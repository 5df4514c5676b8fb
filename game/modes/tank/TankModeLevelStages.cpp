/*
 * Carries an endless run from one stage to the next. One routine rolls the tank to a stop, darkens
 * the view, generates the next level, lays its start on the old finish and then moves level, tank,
 * camera and backdrop back by one shared vector, so nothing shifts against the rest. What is
 * needed of the old stage has to be read before Generate, because SpawnedLevel() stands for the
 * new one afterwards. The flag isGeneratingLevel stays up from the first step until the new stage
 * is open.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/debris/ProjectileDebris.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/math/Spline.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/objects/Explosive.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/backdrop/ASynchronizer.h"
#include "game/modes/tank/backdrop/ParallaxBackground.h"
#include "game/modes/tank/camera/RestrictPositionExtension.h"
#include "game/modes/tank/level/LevelMarkers.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/player/drive/DefaultTankMoverUserInputEvents.h"
#include "game/modes/tank/player/drive/TankModeTankMover.h"
#include "game/modes/tank/stages/EndlessStageBridge.h"
#include "game/modes/tank/stages/TankEndlessModeDarkScreen.h"
#include "game/modes/tankworld/levels/TankModeEndlessLevelInitializer.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevel.h"
#include "game/modes/tankworld/levels/TankModeRuntimeLevelInitializer.h"
#include "game/modes/tankworld/terrain/Block.h"
#include "game/modes/tankworld/terrain/QuickTerrain.h"
#include "game/modes/tankworld/terrain/mesh/MeshStructure.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/Material.h"
#include "runtime/graphics/follow/CameraBrain.h"
#include "runtime/graphics/follow/VirtualCamera.h"
#include "runtime/graphics/renderers/MeshRenderer.h"
#include "runtime/object/Scene.h"
#include "runtime/physics/Body.h"
#include "runtime/time/Time.h"

namespace {

// Gives none when the level has no mesh of that name, so callers test the result before they use
// it.
Ref<Material> MaterialOfStrip(const TankModeRuntimeLevel& level, const std::string& name) {
  const auto& meshes = level.Terrain->mesh_structure->meshes;
  auto strip = std::ranges::find(meshes, name, &QuickTerrain2D::MeshGenerator::name);
  return strip == meshes.end() ? nullptr : strip->material;
}

void MoveInWorld(Transform& thing, Vector3 way) { thing.SetPosition(thing.Position() + way); }

// A body carries those below it along. A tank that has fallen comes too, for its successor starts where it lies.
void MoveTopmostBodies(Transform& thing, Vector3 way) {
  // The search stops at the first body on a branch. If that body is not dynamic or not simulated,
  // neither it nor what hangs below it is moved.
  Ref<Body> body = thing.object.Get<Body>();
  if (!body)
    for (const Ref<Transform>& child : thing.Children()) MoveTopmostBodies(*child, way);
  else if (body->Kind() == BodyKind::Dynamic && body->Simulated())
    MoveInWorld(thing, way);
}

// Crumbs whose shot still lies in a pool are used again.
bool IsLeftOfAFight(const SceneObject& loose) {
  // Debris is judged first and on its own: while it still has its projectile it stays, whatever
  // else the object carries.
  if (auto crumbs = loose.Get<Logic::Projectile::ProjectileDebris>()) return !crumbs->HasProjectile();
  return loose.Get<EnemyWeaponController>() || loose.Get<Logic::Character::CharacterBase>() ||
         loose.Get<Logic::Additional::Explosive>();
}

Ref<VirtualCamera> LeadingCamera() { return Camera::Main()->Get<CameraBrain>()->ActiveCamera(); }

void SetCameraLimited(bool limited) {
  for (const auto& limits : LeadingCamera()->GetAll<RestrictPositionExtension>()) limits->SetEnabled(limited);
}

// The limits go off first, so that they cannot hold the camera back, and stay off until
// ChangeStageInTheDark has configured it anew. The main camera must move before Wrap, which notes
// the camera's place; otherwise the next FollowCamera would take the jump for travel. The
// synchronizers come last, because they copy positions that have to be final by then.
void MoveView(Vector3 way) {
  SetCameraLimited(false);
  LeadingCamera()->Jump();
  LeadingCamera()->Shift(way);
  MoveInWorld(Camera::Main()->transform, way);
  for (const Ref<ParallaxBackground>& layer : ParallaxBackground::Instances()) layer->Wrap(way);
  for (const Ref<ASynchronizer>& follower : ASynchronizer::Instances()) follower->ForceUpdate();
}

// The purse lies above all windows, so nothing can cover it.
void FadePurse(float alpha, float duration) {
  if (Ref<CurrencyPanels> purse = CurrencyPanels::Current())
    FadeTo(purse->Get<CanvasGroup>(), alpha, duration).Clock(Clock::Real);
}

}  // namespace

void TankModeLevelLogic::EndEndlessLevelStage() { StartRoutine(EndEndlessLevelStageEnumerator()); }

Routine TankModeLevelLogic::EndEndlessLevelStageEnumerator() {
  constexpr float rollOutDuration = 2;
  // A second call during a change finds the flag already up and leaves, so two changes cannot
  // overlap.
  if (std::exchange(isGeneratingLevel, true)) co_return;
  finishLevelPending = false;
  co_await NextFrame();

  Ref<TankModeTankMover> mover = CurrentPlayerTank->Mover();
  // The new input starts from what the tank is doing now, so the engine power falls to 0 from its
  // present value without a jump.
  auto input = mover->MoverController().CombineCurrentInputsToNewInput();
  input->MoveRight();
  mover->MoverController().AddInputController(input, TankModeTankMoverController::GeneralLevelLogic);
  Tween rollOut =
      TweenValue(input->EnginePower(), 0, rollOutDuration, [input](float power) { input->SetEnginePower(power); });
  co_await rollOut.End();
  input->EmergencyStopMoving();

  co_await ChangeStageInTheDark();
  // Asked for after the change, so this is the bridge of the new stage. It is also found while
  // still inactive.
  co_await SpawnedLevel()->GetBelow<EndlessStageBridge>(Inactive::Include)->ActivateAndWaitFirstPhase();

  if (mover) mover->MoverController().RemoveInputController(input);  // a continue may have brought another tank
  // Lowered before the wave is announced, so listeners already find the stage under way.
  isGeneratingLevel = false;
  AnnounceWave();
}

Routine TankModeLevelLogic::ChangeStageInTheDark() {
  constexpr float darkScreenFadeDuration = 0.5f, leastDarkness = 1;
  auto darkScreen = Copy(Content::LoadTemplate("TankEndlessModeDarkScreen"))->Get<TankEndlessModeDarkScreen>();
  darkScreen->Initialize(0);
  FadePurse(0, darkScreenFadeDuration);
  co_await darkScreen->FadeIn(darkScreenFadeDuration).End();

  // The dark lasts at least one real second. If the work takes 0.3 s, another 0.7 s is waited; if
  // it takes 1.4 s, the rest is negative and the screen clears at once.
  auto startLevelLoafingTime = Time::real;
  co_await GenerateNextStage();
  co_await ConfigureFollowCamera();
  SetCameraLimited(true);
  float rest = leastDarkness - static_cast<float>(Time::real - startLevelLoafingTime);
  if (rest > 0) co_await RealSeconds(rest);

  FadePurse(1, darkScreenFadeDuration);
  co_await darkScreen->FadeOut(darkScreenFadeDuration).End();
  Destroy(darkScreen->object);
}

// The new stage is laid on to the old one, and then all is moved back, so that x stays small however long the run.
Routine TankModeLevelLogic::GenerateNextStage() {
  // With the old stage at x 0 and the new one joined at x 400, back is -400 and the new stage ends
  // at 0 again. Height is not brought back, so a step between stages remains.
  float startX = SpawnedLevel()->transform.Position().x;
  JoinNextStage();
  Vector3 back(startX - SpawnedLevel()->transform.Position().x, 0);
  MoveInWorld(SpawnedLevel()->transform, back);
  MoveTopmostBodies(CurrentPlayerTank->transform, back);
  MoveView(back);
  WasBossKilled = false;
  // The stored world positions of the track date from before the move, and the camera's height is
  // read from them.
  if (Spline::Current) Spline::Current->CacheWorldPositions();
  co_await NextFrame();
}

// The drawings that run along the road go on from where they were at the old finish.
void TankModeLevelLogic::JoinNextStage() {
  // The joint and the seams belong to the old stage and must be taken before Generate.
  Ref<FinishPlace_Flag> finish = SpawnedLevel()->GetBelow<FinishPlace_Flag>();
  Vector3 joint = finish->transform.Position();
  std::vector<std::pair<Ref<Material>, float>> seams;
  for (const char* strip : {"road", "strata"})
    if (Ref<Material> material = MaterialOfStrip(*SpawnedLevel(), strip))
      seams.emplace_back(material, GetUvOf(*finish, material));

  // Has to precede Generate, or the enemies of the new stage would be swept away with the old.
  ClearAwayEnemies();
  RuntimeLevelInitializer->Generate(0, 0, 0);

  Ref<SpawnPlace_Flag> start = SpawnedLevel()->GetBelow<SpawnPlace_Flag>();
  // Without a start flag there is nothing to align, and the new level stays where it was
  // generated.
  if (!start) return;
  Vector3 offset = joint - start->transform.Position();
  MoveInWorld(SpawnedLevel()->transform, offset);
  SetUpGroundMaterialOffset(offset);
  // If the strip was at 0.7 at the old finish and begins at 0.2 at the new start, 0.5 is added,
  // and the start is drawn as 0.7 too.
  for (const auto& [material, u] : seams) AddOffset(*material, {u - GetUvOf(*start, material), 0});
}

// Bosses, the fallen and the pools of shots are no part of a stage's object.
void TankModeLevelLogic::ClearAwayEnemies() {
  InfoGameplayController& scene = *InfoGameplayController::instance;
  for (const Ref<SceneObject>& top : Scenes::Active().TopObjects())
    if (IsLeftOfAFight(*top)) Destroy(top);
  // The lists are emptied as well, so that they do not go on naming objects that have been
  // destroyed.
  scene.enemys.clear();
  ProjectileControl->DestroyEnemyProjectiles();
  scene.enemysProjectiles.clear();
}

void TankModeLevelLogic::AnnounceWave() {
  // Does nothing outside endless mode, where no such initializer is set.
  if (endlessModeLevelInitializer)
    EventManager::TriggerEvent(GameEventType::ON_ENDLESS_MODE_WAVE_STARTED,
                               {{"wave-number", endlessModeLevelInitializer->Wave()}});
}

// Turns a way in the world into a share of the drawing, which repeats every 5 units: a move of 12
// gives 2.4, of which SetOffset keeps 0.4 if the offset was 0.
void TankModeLevelLogic::SetUpGroundMaterialOffset(Vector2 offset) {
  constexpr float groundTile = 5;
  if (Ref<Material> ground = MaterialOfStrip(*SpawnedLevel(), "ground")) AddOffset(*ground, offset / groundTile);
}

void TankModeLevelLogic::AddOffset(Material& material, Vector2 offset) {
  SetOffset(material, GetOffset(material) + offset);
}

// Whole repeats make no difference to a tiled drawing, so they are dropped: 1.3 becomes 0.3 and
// -0.2 becomes 0.8. This keeps the numbers small over many stages.
void TankModeLevelLogic::SetOffset(Material& material, Vector2 offset) {
  material.SetTextureOffset({Repeat(offset.x, 1), Repeat(offset.y, 1)});
}

Vector2 TankModeLevelLogic::GetOffset(const Material& material) { return material.TextureOffset(); }

float TankModeLevelLogic::GetUvOf(const Component& flag, Ref<Material> material) {
  // The first corner of the mesh stands for the beginning of the strip. A block without this
  // material gives 0.
  for (const Ref<MeshRenderer>& strip : flag.GetAbove<QuickTerrain2D::Block>()->GetAllBelow<MeshRenderer>())
    if (strip->material == material) return strip->Corners().front().texture.x;
  return 0;
}
