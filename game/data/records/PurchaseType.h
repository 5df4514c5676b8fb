#pragma once
#include "runtime/object/Enum.h"

// What is sold for real money.
SHARED_ENUM(PurchaseType, PRODUCT_no_ads = 0, PRODUCT_no_ads_discount = 10, PRODUCT_coins_x2 = 20,
            PRODUCT_pack_start = 30, PRODUCT_pack_middle = 40, PRODUCT_pack_top = 50, PRODUCT_BattlePassSimple = 60,
            PRODUCT_BattlePassPremium = 61, PRODUCT_FortuneWheelPremium = 62, PRODUCT_special_1 = 100,
            PRODUCT_special_2, PRODUCT_special_3, PRODUCT_special_4, PRODUCT_special_5, PRODUCT_special_6,
            PRODUCT_special_7, PRODUCT_special_8, PRODUCT_special_9, PRODUCT_special_10, PRODUCT_special_11,
            PRODUCT_special_12, PRODUCT_special_13, PRODUCT_special_14, PRODUCT_special_15, PRODUCT_paywall_1 = 200,
            PRODUCT_paywall_2, PRODUCT_paywall_3, PRODUCT_IAP_paywall_1 = 251, PRODUCT_IAP_paywall_2,
            PRODUCT_IAP_paywall_3, PRODUCT_specialPack_1 = 300, PRODUCT_specialPack_2, PRODUCT_specialPack_3,
            PRODUCT_specialPack_4, PRODUCT_specialPack_5, PRODUCT_specialPack_6, PRODUCT_specialPack_7,
            PRODUCT_specialPack_8, PRODUCT_specialPack_9, PRODUCT_specialPack_10, PRODUCT_starterPack_1 = 350,
            PRODUCT_starterPack_2, PRODUCT_starterPack_3, PRODUCT_coins_5000 = 500, PRODUCT_coins_15000 = 510,
            PRODUCT_coins_35000 = 520, PRODUCT_coins_35000_discount = 530, PRODUCT_coins_50000 = 540,
            PRODUCT_coins_80000 = 550, PRODUCT_coins_80000_discount = 560, PRODUCT_coins_100000 = 570,
            PRODUCT_artifacts_3 = 580, PRODUCT_artifacts_9 = 590, PRODUCT_artifacts_20 = 600, PRODUCT_jewel_1 = 700,
            PRODUCT_jewel_2, PRODUCT_jewel_3, PRODUCT_jewel_4, PRODUCT_jewel_5, PRODUCT_jewel_6,
            PRODUCT_jewel_3_discount, PRODUCT_jewel_5_discount, PRODUCT_subscription_vip_1 = 750,
            PRODUCT_subscription_vip_2, PRODUCT_subscription_vip_3, PRODUCT_PACK_1 = 760, PRODUCT_PACK_2,
            PRODUCT_PACK_3, NONE = 10000)
