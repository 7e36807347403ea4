/*
 * Calls forgetUser() whenever a user leaves, connected before QML sets any properties.
 */
#include "PersonalObject.h"

#include "api/session/AuthNotifier.h"

void PersonalObject::classBegin()
{
    PageObject::classBegin();
    connect(&shared<AuthNotifier>(), &AuthNotifier::userLeft, this, &PersonalObject::forgetUser);
}
