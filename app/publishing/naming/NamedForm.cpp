/*
 * Asks before unsaved changes are lost, until forget() was called.
 */
#include "NamedForm.h"

void NamedForm::classBegin()
{
    PageObject::classBegin();
    askBeforeLosing([this] { return !m_isOver && isChanged() ? "albumFormLeaveHint" : ""; });
}
