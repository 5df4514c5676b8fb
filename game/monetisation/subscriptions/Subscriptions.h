#pragma once
#include "runtime/object/Component.h"

class StoreService;

// Least form: nobody is subscribed.
class Subscriptions : public Component {
  FIELDS(Subscriptions, Component)

 public:
  bool IsSubscribed() const { return false; }
  void Initialize(StoreService&) {}
};
