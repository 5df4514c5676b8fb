#include "runtime/object/Object.h"

constinit std::vector<Object::Place> Object::living;

namespace {
// Room for more than are ever there: to grow a row of this length takes most of a frame. What is not yet used of it
// takes no memory.
constexpr size_t roomForObjects = 1 << 20;

int lastId = 0;
std::vector<uint32_t>& FreeSlots() {
  static std::vector<uint32_t> slots = [] {
    std::vector<uint32_t> empty;
    empty.reserve(roomForObjects);
    return empty;
  }();
  return slots;
}
}  // namespace

Object::Object() : id(++lastId) {
  if (living.empty()) {
    living.reserve(roomForObjects);
    living.push_back({-1, nullptr});  // slot 0 belongs to nobody, so that an empty reference never matches
  }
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
