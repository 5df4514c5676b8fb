#include "runtime/object/Object.h"

constinit std::vector<Object::Place> Object::living;

namespace {
int lastId = 0;
std::vector<uint32_t>& FreeSlots() {
  static std::vector<uint32_t> slots;
  return slots;
}
}  // namespace

Object::Object() : id(++lastId) {
  // Slot 0 belongs to nobody, so that an empty reference never matches.
  if (living.empty()) living.push_back({-1, nullptr});
  std::vector<uint32_t>& free = FreeSlots();
  if (free.empty()) {
    slot = static_cast<uint32_t>(living.size());
    living.push_back({id, this});
  } else {
    slot = free.back();
    free.pop_back();
    living[slot] = {id, this};
  }
}

Object::~Object() { Vanish(); }

void Object::Vanish() {
  if (living[slot].id != id) return;
  living[slot] = {-1, nullptr};
  FreeSlots().push_back(slot);
}
