#pragma once
#include "tests/enemies/EnemyTest.h"

// A boss on the field, whose parts are known by their names.
class BossFight : public EnemyTest {
 protected:
  template <class Boss>
  Boss& BringIn(const std::string& name, float seconds) {
    Enlist(name);
    Spawn();
    Wait(seconds);
    return dynamic_cast<Boss&>(*unit);
  }
  WeaponPart& Piece(const std::string& name) {
    for (const Ref<WeaponPart>& part : unit->weaponParts)
      if (part->Name() == name) return *part;
    throw std::runtime_error("no part " + name);
  }
  void Hit(std::initializer_list<const char*> names) {
    for (const char* name : names) Break(Piece(name));
    Wait(0.1f);
  }
};
