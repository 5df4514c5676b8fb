#pragma once
#include "runtime/object/Object.h"
#include "runtime/object/Type.h"

namespace Logic::IAP::TankPacks {

// A part of an offer's rules that listens to events. Being an Object, it stops hearing them when it ends.
class OfferListener : public Object {
 public:
  const Type& GetType() const final { throw std::logic_error("content can't name a part of an offer's rules"); }
};

}  // namespace Logic::IAP::TankPacks
