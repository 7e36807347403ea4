#include "CreationPage.h"

#include "api/telemetry/TaskEventReporter.h"
#include "components/navigation/Router.h"

void CreationPage::classBegin()
{
    PageObject::classBegin();
    beginHere();
}

void CreationPage::beginHere() { m_page = shared<Router>().pages()->topId(); }

bool CreationPage::isInFront() const { return shared<Router>().pages()->topId() == m_page; }

void CreationPage::openNew(const PatternDocument &document)
{
    if (isInFront())
        shared<TaskEventReporter>().reportTaskEvent("beginner_create_artwork");
    openInEditor(document);
}

void CreationPage::openInEditor(const PatternDocument &document)
{
    if (isInFront())
        shared<Router>().replace("editorDocument", {{"docId", document.id}}, QVariant::fromValue(document));
}
