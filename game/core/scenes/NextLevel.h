#pragma once

// The next level of the road that is being played: the one way to it for whatever leads on from a win.
namespace NextLevel {
bool Exists();  // and can be played; beside the roads there is none
void Choose();  // without one, the level stays chosen
bool IsDayInstalled(int index);
}  // namespace NextLevel
