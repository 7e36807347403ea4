#include "NamedForm.h"

#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/navigation/Router.h"
#include "components/texts/LanguageController.h"

void NamedForm::joinPage()
{
    shared<Router>().askBeforeClosing(
        this, [this] { return mayClose(); }, [this] { return !m_isOver && isChanged(); });
}

QCoro::Task<bool> NamedForm::mayClose()
{
    if (m_isOver || !isChanged())
        co_return true;
    const auto &language = shared<LanguageController>();
    co_return co_await confirm(shared<Layers>(), language, "albumFormLeaveTitle",
                               language.translate("albumFormLeaveHint"), "albumFormLeaveConfirm",
                               Confirmation::Destructive);
}
