/*
 * Compares the last claim with the server's midnight; a claim exactly at midnight counts as
 * today's.
 */
#include "client/shop/QiRiComponent.h"

#include "client/core/forms/MyDateTime.h"
#include "client/model/PayModel.h"
#include "client/prelude.h"

bool QiRiComponent::CheckTime() { return Data().payModel->qiRiLingQuTime < MyDateTime::ServerMidnight(); }
