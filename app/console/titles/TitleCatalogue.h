#pragma once

#include "api/client/HttpClient.h"
#include "console/list/ConsoleList.h"
#include "console/titles/AdminTitle.h"

/// All titles, or those with some "status" or "titleType".
[[nodiscard]] QCoro::Task<QList<AdminTitle>> fetchTitles(HttpClient &client, Query query = {});
/// Sends these values of one.
[[nodiscard]] QCoro::Task<QJsonObject> updateTitle(HttpClient &client, qint64 id, QJsonObject values);

/// The titles that the service has. Their parts are the codes of a type, or 0 for all.
class TitleCatalogue : public ConsoleList {
    Q_OBJECT
    QML_ELEMENT

    /// The code of the only status that is wanted, or -1 for all.
    Q_PROPERTY(int status MEMBER m_status NOTIFY narrowed)
    /// Its subject is the id of the title.
    Q_PROPERTY(PageAction *changing MEMBER changing CONSTANT)

public:
    using ConsoleList::ConsoleList;

    PageAction *const changing = new PageAction(this);

    PagedList *entries() override { return &m_titles; }
    Q_INVOKABLE void setEnabled(const QVariant &title, bool isEnabled);
    Q_INVOKABLE void remove(const QVariant &title);

private:
    [[nodiscard]] QCoro::Task<QList<AdminTitle>> fetch();
    [[nodiscard]] QCoro::Task<> lookAgain();
    using IsDone = std::function<bool(const AdminTitle *now)>;
    /// The last function gets the title as it is then, or nothing when it is gone.
    void change(qint64 id, const std::function<QCoro::Task<QJsonObject>()> &send, const IsDone &isDone);

    int m_status = -1;
    PagedListOf<AdminTitle> m_titles{[this] { return fetch(); }};
};
