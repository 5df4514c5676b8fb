#pragma once
#include "runtime/object/Component.h"

// A perk that comes and goes with the subscription.
class ASubscriptionBooster : public Component {
  FIELDS(ASubscriptionBooster, Component)

 public:
  virtual bool InfluencedByPersistansStorage() const { return false; }  // it is applied again to a loaded game
  virtual void Activate() = 0;
  virtual void Deactivate() = 0;
};
