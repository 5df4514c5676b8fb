/*
 * Lists the ground defences with explicit values; Barricade is 0, so a value-initialised type
 * means Barricade and not None.
 */
#pragma once
#include "runtime/object/Enum.h"

SHARED_ENUM(GroundDefenceType, Barricade = 0, Fence = 1, Peaks = 2, Mine = 3, StoneFence = 4, StoneSpikesFence = 5,
            MetalFence = 6, IceFence = 7, IceSpikesFence = 8, SpikesFence = 9, Saw = 10, AmbushMortar = 11, None = 999)
