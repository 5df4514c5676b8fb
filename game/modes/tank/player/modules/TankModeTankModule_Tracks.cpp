#include "game/modes/tank/player/modules/TankModeTankModule_Tracks.h"

#include "game/modes/tank/player/drive/TankModeTankTrackPart.h"
#include "runtime/physics/colliders/BoxCollider.h"

void TankModeTankModule_Tracks::InternalInit(Ref<TankModeTankData>, int level) {
  friction = data->Friction()[level];
  for (const Ref<WeaponPart>& part : PresentParts())
    for (const Ref<Collider>& collider : part->GetAll<Collider>()) {
      collider->SetBounce(0);
      collider->SetFriction(friction);
    }
  DisableSlipping();
  LetLinksPassEachOther();
}

// The hinges keep them in their order, and links lie so close that the solver would look at some two hundred pairs in
// each step, of which none ever touches.
void TankModeTankModule_Tracks::LetLinksPassEachOther() {
  std::vector<Ref<Collider>> shapes;
  for (const Ref<TankModeTankTrackPart>& link : trackParts) {
    if (!link) continue;
    std::vector<Ref<Collider>> own = link->GetAll<Collider>();
    for (const Ref<Collider>& shape : own)
      for (const Ref<Collider>& other : shapes) shape->Ignore(*other);
    shapes.insert(shapes.end(), own.begin(), own.end());
  }
}

void TankModeTankModule_Tracks::SetOuterFriction(float grip) {
  for (const Ref<TankModeTankTrackPart>& link : trackParts)
    if (link) link->ExternalCollider()->SetFriction(grip);
}

bool TankModeTankModule_Tracks::IsTouchGround() const {
  return std::ranges::any_of(trackParts, [](const auto& link) { return link && link->IsOnGround(); });
}
