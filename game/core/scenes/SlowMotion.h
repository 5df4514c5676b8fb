#pragma once

// The slow motion of its skill. It slows neither the player nor the harm that he does.
namespace SlowMotion {

bool IsOn();   // and not paused
float Pace();  // how much faster than the game's time somebody lives whom it doesn't slow; 1 while time stands

}  // namespace SlowMotion
