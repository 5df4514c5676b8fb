#pragma once

// How many times longer enemies take between their shots: 1, unless the level has been simplified.
float EasedRechargeFactor();
