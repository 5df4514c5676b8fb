/*
 * Sets the grip of the track links from the level's friction, lets callers drop it to zero and
 * restore it, and reports whether a link touches the ground.
 */
#pragma once
#include "game/modes/tank/player/modules/TankModeTankModule.h"
#include "game/modes/tankworld/garage/data/TankModuleKinds.h"

class TankModeTankTrackPart;

// Says how well the links of the track grip.
class TankModeTankModule_Tracks : public TankModeTankModule {
 public:
  Ref<TankModeTankModuleData_Tracks> data;
  std::vector<Ref<TankModeTankTrackPart>> trackParts;
  FIELDS(TankModeTankModule_Tracks, TankModeTankModule, data, trackParts)

  Ref<TankModeTankModuleData> Data() const override { return data; }
  const std::vector<Ref<TankModeTankTrackPart>>& TrackParts() const { return trackParts; }

  void EnableSlipping() { SetOuterFriction(0); }
  // Brings back the grip that InternalInit stored for the level; before that it is 1.
  void DisableSlipping() { SetOuterFriction(friction); }
  bool IsTouchGround() const;

 protected:
  void InternalInit(Ref<TankModeTankData> tankData, int level) override;

 private:
  void LetLinksPassEachOther();
  void SetOuterFriction(float grip);

  float friction = 1;
};
