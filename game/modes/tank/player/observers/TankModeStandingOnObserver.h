#pragma once
#include "game/enemies/framework/IStandingEntity.h"
#include "runtime/object/Component.h"

struct RayHit;

// Something that carries units, such as a pile of blocks.
class IStandingOnContainer {
 public:
  virtual ~IStandingOnContainer() = default;
  virtual void OnSpawnedStandingEntity(Ref<IStandingEntity> entity) = 0;
};
INTERFACE(IStandingOnContainer)

// Sets a unit that is spawned down on what lies below it.
class TankModeStandingOnObserver : public Component {
 public:
  FIELDS(TankModeStandingOnObserver, Component)

  void Init(Ref<IStandingEntity> entity);
  static void PlaceStandingAntityOnHitPoint(IStandingEntity& entity, const RayHit& hit);

  void OnEnabled() override { Init(standingEntity); }
  void OnDisabled() override;

 private:
  void OnSpawned();

  Ref<IStandingEntity> standingEntity;
};
