/*
 * Picks MediationADS as provider and adds it to this object.
 */
#include "game/monetisation/adverts/Start_Ads.h"

#include "game/monetisation/adverts/MediationADS.h"

void Start_Ads::Initialize() { CurentManager = &object.Add<MediationADS>(); }
