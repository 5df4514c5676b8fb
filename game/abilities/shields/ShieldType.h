#pragma once
#include "runtime/object/Enum.h"

// What a shield does to a projectile of the other side, and what it looks like.
SHARED_ENUM(ShieldType, DestroyerFull = 0, DestroyerSpin = 1, DestroyerSpoon = 2, ReflectorFull = 3, ReflectorSpin = 4,
            ReflectorSpoon = 5, DestroyerFullRecharge = 6, ReflectorFullRecharge = 7, FrozenFull = 8,
            TowerEnergeticFull = 9, DemolitionDestroyerFullRecharge = 10, DestroyerHybrid = 11,
            TankMode_ShieldBlue_HalfSphere = 12, TankMode_ShieldBlue_Layered = 13, TankMode_ShieldBlue_Spin = 14,
            TankMode_ShieldRed_HalfSphere = 15, TankMode_ShieldRed_Layered = 16, TankMode_ShieldRed_Spin = 17,
            TankMode_ShieldBlue_Full = 18, TankMode_ShieldRed_Full = 19)

// The reflectors of tank mode are none of these.
constexpr bool IsCastleReflector(ShieldType type) {
  using enum ShieldType;
  return type == ReflectorFull || type == ReflectorSpin || type == ReflectorSpoon || type == ReflectorFullRecharge;
}
