#include "ShownWork.h"

#include "beads/adaptation/OtherBeads.h"
#include "beads/inventory/InventoryController.h"
#include "components/texts/LanguageController.h"
#include "core/tasks/RunAlone.h"

void ShownWork::classBegin()
{
    PageObject::classBegin();
    connect(&shared<InventoryController>(), &InventoryController::changed, this, &ShownWork::beadsChanged);
    connect(&shared<LanguageController>(), &LanguageController::minutePassed, this, &ShownWork::ageChanged);
}

void ShownWork::setWork(const DocumentSummary &work)
{
    const DocumentSummary before = std::exchange(m_work, work);
    emit workChanged();
    emit ageChanged();
    emit beadsChanged();
    if (WorkLooks::keyOf(before) == WorkLooks::keyOf(work))
        return;
    if (const WorkLook *look = shared<WorkLooks>().find(work)) {
        show(*look);
        return;
    }
    if (before.id != work.id) { // else the old picture serves until the new one is there
        m_look = {};
        m_isLoaded = false;
        emit lookChanged();
    }
    runAlone(load());
}

QCoro::Task<> ShownWork::load()
{
    const QPointer self(this);
    const QString wanted = WorkLooks::keyOf(m_work);
    const WorkLook look = co_await shared<WorkLooks>().load(m_work);
    if (self && wanted == WorkLooks::keyOf(m_work))
        show(look);
}

void ShownWork::show(const WorkLook &look)
{
    m_look = look;
    m_isLoaded = true;
    emit lookChanged();
}

QString ShownWork::stage() const { return nameOf(workflowStageOf(m_work.publishState, m_work.designStage)); }

QString ShownWork::stageTextKey() const
{
    const auto stage = workflowStageOf(m_work.publishState, m_work.designStage);
    // Only what the community can see has something to catch up with.
    return m_work.publishState == PublishState::published
        ? workflowTextKey(stage, m_work.revision, m_work.publishedRevision)
        : workflowTextKey(stage);
}

QString ShownWork::age() const { return shared<LanguageController>().ageText(m_work.updatedAt, m_countedDays); }

int ShownWork::tint() const { return int(qHash(m_work.id, 0) % 4); }

bool ShownWork::hasOtherBeads() const { return ::hasOtherBeads(m_work, shared<InventoryController>().brandKey()); }
