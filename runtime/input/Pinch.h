#pragma once

// By how many pixels the first two fingers have moved apart in this frame; below 0 they came closer.
float PinchChange();
