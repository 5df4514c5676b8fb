#pragma once
#include "runtime/object/Component.h"

class TankModeTankTrackPart;

// Puts the track back on its wheels. Who presses on at a boss lifts the tank's nose, and the wheel that carries it all
// slips out of the track, which would drag behind for good.
class TankModeTankTrackKeeper : public Component {
 public:
  FIELDS(TankModeTankTrackKeeper, Component)

  bool IsTrackOff() const;

  void OnCreated() override;
  void OnFrame() override;

 private:
  struct Link {
    Ref<TankModeTankTrackPart> part;
    Vector2 place;  // on the chassis, as its angle
    float angle = 0;
  };

  bool IsPressing() const;
  void PutTrackOn();

  std::vector<Link> links;
  float secondsOff = 0;
};
