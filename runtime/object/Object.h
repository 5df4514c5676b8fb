#pragma once
#include <cstdint>
#include <vector>

class Type;

// Whatever can be referred to: scene objects, components and loaded assets. They share one row of ids, of which none is
// used twice.
class Object {
 public:
  Object();
  virtual ~Object();
  Object(const Object&) = delete;
  Object& operator=(const Object&) = delete;

  int Id() const { return id; }
  uint32_t Slot() const { return slot; }
  virtual const Type& GetType() const = 0;

  static bool Lives(uint32_t slot, int id) { return slot < living.size() && living[slot].id == id; }
  static Object* Living(uint32_t slot, int id) { return Lives(slot, id) ? living[slot].object : nullptr; }

 protected:
  // From here on references to it read as empty, though its memory is still there.
  void Vanish();

 private:
  friend class Copier;
  struct Place {
    int id;
    Object* object;
  };
  constinit static std::vector<Place> living;

  int id;
  uint32_t slot;
  Object* counterpart = nullptr;  // in the copy that is being made
  uint32_t copyRound = 0;
};
