#pragma once
// What nearly every test includes, compiled once.
#include "runtime/Precompiled.h"

#include <gtest/gtest.h>

#include <filesystem>
