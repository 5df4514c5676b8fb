/*
 * Throws a burst of drops and lays a slippery spot wherever one hits. Init has to come first, as
 * it sets the burst, the spot model and the pool. Each hit then goes to CreateDirtSpot, which
 * takes a puddle from the pool, turns it to the surface and hands it the model.
 */
#include "game/modes/tank/traps/liquid/TankModeLiquidTrap.h"

#include "game/core/util/Logger.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Physics.h"

void TankModeLiquidTrap::Init(const ILiquidTrapModel& model) {
  particleSystem = Get<ParticleSystem>();
  spotModel = model.SlipperySpotModel();
  particleSystem->bursts = {{0, model.AmountDrops()}};
  // Pools go by prefab, so one that is already there is used as it is.
  if (spotModel && !ObjectPools::HasPoolFor(spotModel->spotPrefab))
    ObjectPools::InitializePool(spotModel->spotPrefab,
                                {.initialCapacity = 5, .collectionType = Pooling::ObjectPool::CollectionType::Queue});
}

void TankModeLiquidTrap::OnParticleHit(SceneObject& other) {
  // Without a spot model the drops still fly, but leave nothing behind.
  if (!spotModel) return;
  for (const RayHit& hit : particleSystem->HitsOn(other)) CreateDirtSpot(hit.place, hit.normal);
}

void TankModeLiquidTrap::CreateDirtSpot(Vector2 position, Vector2 normal) {
  Vector3 place{position.x, position.y, -1};
  // Turns the puddle's up axis onto the normal: (0, 1) gives 0 degrees, (1, 0) gives -90 and (-1,
  // 0) gives 90.
  Quaternion rotation = Quaternion::Turn(std::atan2(-normal.x, normal.y) * RadiansToDegrees);
  Ref<SceneObject> puddle = ObjectPools::WithInit(spotModel->spotPrefab)
                                .WithPosition(place)
                                .WithRotation(rotation)
                                .WithAutoReturn(spotModel->delayToDestroy, false)
                                .GetOrCreate();
  if (Ref<TankModeSlipperySpot> spot = puddle->Get<TankModeSlipperySpot>())
    spot->Initialize(spotModel);
  else
    Dev::Logger::LogError("Slippery spot model not found for " + puddle->Name());
  if (splash) splash->BuilderAutoReturned(3).WithPosition(place).WithRotation(rotation).GetOrCreate();
}
