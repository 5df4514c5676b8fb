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

namespace {
std::string WithDots(std::string name) {
  for (size_t at = name.find("::"); at != std::string::npos; at = name.find("::", at)) name.replace(at, 2, ".");
  return name;
}
}  // namespace

// "const char* detail::Signature() [with T = Logic::Weapon::Catapult]"
std::string detail::NameFromSignature(const char* signature) {
  std::string text = signature;
  size_t from = text.find("T = ") + 4;
  return WithDots(text.substr(from, text.find_last_of(']') - from));
}

// "static const Type& Logic::Weapon::Catapult::StaticType()"
std::string detail::ClassOfSignature(std::string_view signature) {
  size_t from = signature.find('&') + 2;
  return WithDots(std::string(signature.substr(from, signature.rfind("::StaticType") - from)));
}
