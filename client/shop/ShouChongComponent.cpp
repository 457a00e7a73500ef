/*
 * Compares the last claim with the server's midnight; one exactly at midnight counts as today's.
 */
#include "client/shop/ShouChongComponent.h"

#include "client/core/forms/MyDateTime.h"
#include "client/model/PayModel.h"
#include "client/prelude.h"

bool ShouChongComponent::CheckTime() { return Data().payModel->shouChongLingQuTime < MyDateTime::ServerMidnight(); }
