#include "runtime/object/Object.h"

#include "runtime/object/Ref.h"

// Slot 0 belongs to nobody, so that an empty reference never matches.
constinit std::vector<Object::Place> Object::living;

namespace {
int lastId = 0;
std::vector<uint32_t>& FreeSlots() {
  static std::vector<uint32_t> slots;
  return slots;
}
}  // namespace

Object::Object() : id(++lastId) {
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

// "const char* detail::Signature() [with T = Logic::Weapon::Catapult]"
std::string detail::NameFromSignature(const char* signature) {
  std::string text = signature;
  size_t from = text.find("T = ") + 4;
  text = text.substr(from, text.find_last_of(']') - from);
  for (size_t at = text.find("::"); at != std::string::npos; at = text.find("::", at)) text.replace(at, 2, ".");
  return text;
}
