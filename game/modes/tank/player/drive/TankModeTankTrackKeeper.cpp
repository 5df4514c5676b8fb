/*
 * Notes at creation where each link sits on the chassis, then checks each frame whether a wheel's
 * centre has left the closed outline of the links. If that lasts, PutTrackOn sets each link back
 * to its noted place and angle. The order in which the links are found is also the order of the
 * outline, so neighbours below this object must be neighbours on the track.
 */
#include "game/modes/tank/player/drive/TankModeTankTrackKeeper.h"

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/player/drive/TankModeTankTrackPart.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/WheelJoint.h"
#include "runtime/time/Time.h"

void TankModeTankTrackKeeper::OnCreated() {
  const Transform& chassis = Get<TankModeTankFacade>()->MainCaterpillarPart()->transform;
  for (const Ref<TankModeTankTrackPart>& part : object.GetAllBelow<TankModeTankTrackPart>())
    links.push_back({part, chassis.ToLocal(part->transform.Position()), part->transform.Angle() - chassis.Angle()});
}

// Against what holds the tank it would only slip off again.
void TankModeTankTrackKeeper::OnFrame() {
  constexpr float patience = 0.3f;
  // One frame with the wheels inside, or with the tank pressing, starts the count again. At 0.125
  // s a frame the track goes back on in the third frame in a row, at 0.375 s.
  secondsOff = IsTrackOff() && !IsPressing() ? secondsOff + Time::frame : 0;
  if (secondsOff > patience) PutTrackOn();
}

bool TankModeTankTrackKeeper::IsPressing() const {
  constexpr float slowest = 3;
  return Get<TankModeTankMover>()->MoveState() != MovingState::None &&
         Get<TankModeTankFacade>()->CurrentVelocity().Length() < slowest;
}

// A wheel is off when it lies outside the line through all links.
bool TankModeTankTrackKeeper::IsTrackOff() const {
  Ref<PlayerWeaponController> controller = Get<TankModeTankFacade>()->WeaponController();
  if (!controller || controller->weapon->IsDestroyed()) return false;
  auto surrounds = [this](Vector2 hub) {
    bool isInside = false;
    for (size_t i = 0; i < links.size(); i++) {
      Vector2 a = links[i].part->transform.Position(), b = links[(i + 1) % links.size()].part->transform.Position();
      // Each edge that crosses the hub's height to its right flips the answer, so an odd number
      // means inside. For corners (0,0), (4,0), (4,2), (0,2), the hub (1,1) crosses one edge and
      // the hub (5,1) none. An edge with a.y equal to b.y fails the first test, which keeps the
      // division from zero.
      if ((hub.y < a.y) != (hub.y < b.y) && hub.x < a.x + (hub.y - a.y) * (b.x - a.x) / (b.y - a.y))
        isInside = !isInside;
    }
    return isInside;
  };
  const std::vector<Ref<WheelJoint>>& wheels = Get<TankModeTankMover>()->Wheels();
  return std::ranges::any_of(wheels, [&](const auto& joint) { return !surrounds(joint->ConnectedBody()->Position()); });
}

// The wheels have sunk to where it belongs, so the whole tank makes room for it.
void TankModeTankTrackKeeper::PutTrackOn() {
  constexpr float thickness = 0.8f;
  transform.SetPosition(transform.Position() + Vector3(0, thickness));
  const Transform& chassis = Get<TankModeTankFacade>()->MainCaterpillarPart()->transform;
  for (const Link& link : links) {
    link.part->transform.SetPosition(chassis.ToWorld(link.place));
    link.part->transform.SetAngle(chassis.Angle() + link.angle);
    Ref<Body> body = link.part->Get<Body>();
    // Speed and spin gathered while hanging loose would otherwise carry on from the new place.
    body->SetVelocity(Get<TankModeTankFacade>()->CurrentVelocity());
    body->SetSpin(0);
  }
  secondsOff = 0;
}
