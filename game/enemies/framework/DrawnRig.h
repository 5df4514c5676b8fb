#pragma once
#include "runtime/object/Component.h"

class Body;
class WeaponPart;

// Builds a unit from its drawing, so that its template need not repeat it. Each part below that has no sprite gets the
// group of its own name, with that group's place and depth. An empty polygon gets its outline, a circle of radius 0 its
// size. A joint that names no other body is tied to the child "Hull". The origin of the drawing is this object.
class DrawnRig : public Component {
 public:
  std::string drawing;  // "Units/Cannon"
  std::string hullName = "Hull";
  FIELDS(DrawnRig, Component, drawing, hullName)

  // Before the joints below it note where they stand.
  void OnCreated() override;

 private:
  void Fit(WeaponPart& part) const;
  static void TieTo(Ref<Body> hull, const WeaponPart& part);
};
