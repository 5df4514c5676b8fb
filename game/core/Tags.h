/*
 * Holds the tag strings that collision code compares objects with. Each constant has the same text
 * as its name, except Helmet, whose string begins in lower case. They are plain character
 * pointers, so == between two of them compares addresses; HasTag is the way to test an object.
 * Being inline, they can be included in many source files without clashing.
 */
#pragma once

// The tags of objects under names that the compiler checks: other.object.HasTag(Tags::Ground)
namespace Tags {
inline constexpr const char* AllyWeapon = "AllyWeapon";
inline constexpr const char* AutomaticWeapon = "AutomaticWeapon";
inline constexpr const char* Background = "Background";
inline constexpr const char* BallLightning = "BallLightning";
inline constexpr const char* BombardmentSkill = "BombardmentSkill";
// It sets off a magnetic sun, as do TowerPart and GroundDefence, with no check of sides.
inline constexpr const char* BonusBird = "BonusBird";
// Both the magnetic sun and the fire zone look for a WeaponPart beside this tag and spare the side
// that fired.
inline constexpr const char* CatapultPart = "CatapultPart";
// The fire zone compares sides before it burns one of these, but the magnetic sun goes off at any.
inline constexpr const char* CharacterPart = "CharacterPart";
inline constexpr const char* CheckingCapsule = "CheckingCapsule";
inline constexpr const char* Clothes = "Clothes";
inline constexpr const char* Cloud = "Cloud";
inline constexpr const char* Dark = "Dark";
inline constexpr const char* DestroyedCatapultPart = "DestroyedCatapultPart";
inline constexpr const char* DestroyedGroundDefence = "DestroyedGroundDefence";
inline constexpr const char* DestroyedObstaclePart = "DestroyedObstaclePart";
inline constexpr const char* DestroyedPartsContainer = "DestroyedPartsContainer";
inline constexpr const char* DestroyedProjectilePart = "DestroyedProjectilePart";
inline constexpr const char* DestroyedTankTrapPart = "DestroyedTankTrapPart";
inline constexpr const char* Explosive = "Explosive";
inline constexpr const char* FreezingWaveSkill = "FreezingWaveSkill";
inline constexpr const char* GameBound = "GameBound";
// Touching this or Platform is what lets a projectile count as rolling for its sound.
inline constexpr const char* Ground = "Ground";
inline constexpr const char* GroundDefence = "GroundDefence";
inline constexpr const char* MainCamera = "MainCamera";
// The fire zone burns these whichever side fired, while the magnetic sun ignores the tag.
inline constexpr const char* ObstaclePart = "ObstaclePart";
inline constexpr const char* Platform = "Platform";
inline constexpr const char* Player = "Player";
inline constexpr const char* PlayerBallista = "PlayerBallista";
inline constexpr const char* PlayerPetDestroyedPart = "PlayerPetDestroyedPart";
inline constexpr const char* PlayerPetPart = "PlayerPetPart";
inline constexpr const char* Projectile = "Projectile";
inline constexpr const char* ProjectileDetector = "ProjectileDetector";
inline constexpr const char* SawTeeth = "SawTeeth";
inline constexpr const char* Shield = "Shield";
inline constexpr const char* SkipIslandTint = "SkipIslandTint";
inline constexpr const char* TankModeObstacleDestroyedPart = "TankModeObstacleDestroyedPart";
inline constexpr const char* TankModeObstaclePart = "TankModeObstaclePart";
inline constexpr const char* TankTrap = "TankTrap";
inline constexpr const char* TowerPart = "TowerPart";
inline constexpr const char* TowerShieldSkill = "TowerShieldSkill";
inline constexpr const char* TowerWeapon = "TowerWeapon";
inline constexpr const char* TransferContactToParent = "TransferContactToParent";
inline constexpr const char* Untagged = "Untagged";
inline constexpr const char* WaveSkill = "WaveSkill";
// Code that spells the tag out by hand must keep the small h.
inline constexpr const char* Helmet = "helmet";
}  // namespace Tags
