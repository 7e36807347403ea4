#include "PageStack.h"

#include "components/navigation/ViewAddress.h"
#include "components/toolkit/CallScript.h"

#include <algorithm>

void PageStack::push(OpenPage page)
{
    append(std::move(page));
    emit topChanged();
}

void PageStack::close(int id, const QJSValue &result)
{
    const int row = openRow(id);
    if (row < 0)
        return;
    leave(row, result);
    if (const int top = topRow(); top >= 0)
        m_pages[top].mayClose = false;
    emit topChanged();
}

void PageStack::replace(int first, int last, QList<OpenPage> pages)
{
    // The new pages lie above the old ones while those leave.
    const int old = int(m_pages.size());
    for (OpenPage &page : pages)
        append(std::move(page));
    for (int row = old - 1; row >= 0; --row) {
        if (const OpenPage &page = m_pages[row]; !page.leaving && page.id >= first && page.id <= last)
            leave(row, QJSValue::UndefinedValue);
    }
    emit topChanged();
}

void PageStack::addQuestion(const ClosingQuestion &question)
{
    QList<ClosingQuestion> &questions = m_pages[topRow()].questions;
    questions.removeIf([&](const ClosingQuestion &old) { return !old.asker || old.asker == question.asker; });
    questions.prepend(question);
}

QList<ClosingQuestion> PageStack::questions(int first, int last) const
{
    QList<ClosingQuestion> questions;
    for (auto page = m_pages.rbegin(); page != m_pages.rend(); ++page) {
        if (!page->leaving && !page->mayClose && page->id >= first && page->id <= last)
            questions += page->questions;
    }
    return questions;
}

void PageStack::letClose(int id)
{
    if (const int row = openRow(id); row >= 0 && row != topRow())
        m_pages[row].mayClose = true;
}

int PageStack::idOf(const QString &view) const
{
    const auto page =
        std::ranges::find_if(m_pages, [&](const OpenPage &page) { return page.view == view && !page.leaving; });
    return page == m_pages.end() ? 0 : page->id;
}

int PageStack::topRow() const
{
    const auto top = std::ranges::find(m_pages.rbegin(), m_pages.rend(), false, &OpenPage::leaving);
    return int(std::distance(top, m_pages.rend())) - 1;
}

int PageStack::openRow(int id) const
{
    const auto page = std::ranges::find(m_pages, id, &OpenPage::id);
    return page == m_pages.end() || page->leaving ? -1 : int(std::distance(m_pages.begin(), page));
}

const OpenPage *PageStack::top() const
{
    const int row = topRow();
    return row < 0 ? nullptr : &m_pages[row];
}

int PageStack::depth() const { return int(std::ranges::count(m_pages, false, &OpenPage::leaving)); }

void PageStack::append(OpenPage page)
{
    page.id = ++m_lastId;
    const int row = int(m_pages.size());
    beginInsertRows({}, row, row);
    m_pages.append(std::move(page));
    endInsertRows();
}

void PageStack::leave(int row, const QJSValue &result)
{
    m_pages[row].leaving = true;
    const QJSValue finished = std::exchange(m_pages[row].finished, {});
    const auto answered = std::exchange(m_pages[row].answered, {});
    emit dataChanged(index(row), index(row), {LeavingRole});
    if (!result.isUndefined())
        emit this->answered();
    if (finished.isCallable())
        callScript(finished, {result});
    if (answered)
        answered(result.toVariant());
}

void PageStack::discard(int id)
{
    // Without motion the view calls this while it is still told that the page leaves.
    QMetaObject::invokeMethod(
        this, [this, id] { removePage(id); }, Qt::QueuedConnection);
}

void PageStack::removePage(int id)
{
    const auto page = std::ranges::find(m_pages, id, &OpenPage::id);
    if (page == m_pages.end() || !page->leaving)
        return;
    const int row = int(std::distance(m_pages.begin(), page));
    beginRemoveRows({}, row, row);
    m_pages.removeAt(row);
    endRemoveRows();
}

int PageStack::rowCount(const QModelIndex &parent) const { return parent.isValid() ? 0 : int(m_pages.size()); }

QVariant PageStack::data(const QModelIndex &index, int role) const
{
    const OpenPage &page = m_pages.at(index.row());
    switch (role) {
    case PageIdRole:
        return page.id;
    case SourceRole:
        return viewAddress(page.view);
    case PropertiesRole:
        return page.properties;
    case LeavingRole:
        return page.leaving;
    }
    return {};
}

QHash<int, QByteArray> PageStack::roleNames() const
{
    return {{PageIdRole, "pageId"}, {SourceRole, "source"}, {PropertiesRole, "properties"}, {LeavingRole, "leaving"}};
}
