#pragma once

#include "api/people/People.h"
#include "components/pages/ShownRecord.h"
#include "console/account/AccountDetail.h"

/// Something that an administrator changes of an account.
struct AccountChange {
    std::function<QCoro::Task<QJsonObject>()> send;
    /// Whether an account is so already.
    std::function<bool(const AccountDetail &)> isDone = [](const AccountDetail &) { return false; };
};

/// An account as administrators see it, and what they do with it.
class ShownAccount : public ShownRecordOf<AccountDetail, People> {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QString userUuid MEMBER m_userUuid NOTIFY changed REQUIRED)
    /// Until the answer is there and the account is loaded anew, nobody changes anything else.
    Q_PROPERTY(bool busy READ isBusy NOTIFY changed)
    /// Its subjects are "ban", "grant", the id of a title or the type of a policy.
    Q_PROPERTY(PageAction *changing MEMBER changing CONSTANT)

public:
    using ShownRecordOf::ShownRecordOf;
    void classBegin() override;

    PageAction *const changing = new PageAction(this);

    bool isBusy() const { return m_changes > 0 || changing->isRunning(); }
    const AccountDetail &detail() const { return *m_record; }
    const QString &userUuid() const { return m_userUuid; }

    Q_INVOKABLE void setBanned(bool isBanned);
    /// Lets the administrator choose among the titles that the account lacks.
    Q_INVOKABLE void offerTitles();
    Q_INVOKABLE void revokeTitle(const QVariant &titleId);
    Q_INVOKABLE void removePolicy(const QString &actionType);

    [[nodiscard]] static QCoro::Task<QList<UserActionPolicy>> fetchPolicies(HttpClient &client, QString userUuid);
    /// Changes it, and loads it anew. Fails when the account is not as wanted then.
    [[nodiscard]] QCoro::Task<> make(AccountChange change);

protected:
    QCoro::Task<AccountDetail> fetch() override;
    QVariant idOfChanges() const override { return m_userUuid; }

private:
    void change(const QVariant &subject, const AccountChange &change);
    [[nodiscard]] QCoro::Task<> lookAgain();

    QString m_userUuid;
    int m_changes = 0;
};
