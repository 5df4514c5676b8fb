#pragma once
#include <optional>

#include "runtime/object/SceneObject.h"

// The finger that points at a control until the player has used it once, and the saved keys that remember that.
namespace ControlHints {

constexpr const char* shieldKey = "ShieldButtonTouch";
constexpr const char* towerSpecialKey = "TowerWeaponSpecialSlot";
inline std::string KeyOf(const std::string& controlName) { return "BonusLevelTutorial_" + controlName; }

void ShowFinger(Vector3 place, float scale, const std::string& controlName);
// It follows the control once it has appeared; the host waits for that.
void AttachFinger(Component& host, Ref<Transform> control, const std::string& key, std::optional<Vector3> place = {});
void HideFingerOver(const std::string& controlName);

// Both tell the tutorials when it is the first use, and are true then.
bool NoteUseByName(const std::string& controlName);
bool NoteUseByKey(const std::string& key, const std::string& controlName);

}  // namespace ControlHints
