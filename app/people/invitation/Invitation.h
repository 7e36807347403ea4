/*
 * Gives QML three parts of one page, each with a loader that calls its private fetch method. The
 * parts are members, so the pointers handed out live as long as this object and must not be
 * deleted.
 */
#pragma once

#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"
#include "core/sharing/LoadedValue.h"
#include "people/invitation/Invitee.h"

/// The user's code for new users, and who has come with it.
class Invitation : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// A text.
    Q_PROPERTY(LoadedValue *code READ code CONSTANT)
    /// An InviteStats.
    Q_PROPERTY(LoadedValue *stats READ stats CONSTANT)
    Q_PROPERTY(PagedList *invitees READ invitees CONSTANT)

public:
    using PageObject::PageObject;
    void componentComplete() override;

    LoadedValue *code() { return &m_code; }
    LoadedValue *stats() { return &m_stats; }
    PagedList *invitees() { return &m_invitees; }

    /// Such as 2024-03-05.
    Q_INVOKABLE static QString dayOf(const Invitee &invitee);

private:
    [[nodiscard]] QCoro::Task<QString> fetchCode() const;
    [[nodiscard]] QCoro::Task<InviteStats> fetchStats() const;
    [[nodiscard]] QCoro::Task<ListPage<Invitee>> fetchInvitees(int page, int pageSize) const;

    LoadedValue m_code{[this] { return fetchCode(); }};
    LoadedValue m_stats{[this] { return fetchStats(); }};
    // The key is the record's whole JSON, so two records that differ in one value have different
    // keys.
    PagedListOf<Invitee, &Invitee::key> m_invitees{
        [this](int page, int pageSize) { return fetchInvitees(page, pageSize); }};
};
