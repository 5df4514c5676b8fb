/*
 * Puts a spot model's friction and width on the puddle's box collider; a null model leaves the
 * collider as it was.
 */
#include "game/modes/tank/traps/liquid/TankModeSlipperySpot.h"

#include "game/core/util/Logger.h"
#include "runtime/object/Search.h"
#include "runtime/physics/colliders/BoxCollider.h"

void TankModeSlipperySpot::Initialize(Ref<TankModeSlipperySpotModel> spotModel) {
  model = spotModel;
  if (model) InternalInit();
}

void TankModeSlipperySpot::InternalInit() {
  Ref<BoxCollider> box = Get<BoxCollider>();
  if (!box) return Dev::Logger::LogError("Box collider for slippery spot not found");
  box->SetBounce(0);
  box->SetFriction(model->friction);
  // The width is set outright, not multiplied, so a pooled puddle can be initialised again. The
  // height is kept.
  box->SetSize({model->width, box->Size().y});
}
