#pragma once

#include "components/pages/PageObject.h"

/// What somebody types into a form about an account, and what is wrong with it. FormField shows one of its fields.
class AccountForm : public PageObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("each form is a class of its own")

    /// By the names of the fields. It stays in memory only.
    Q_PROPERTY(QVariantMap typed READ typed NOTIFY changed)
    /// The keys of the texts that tell what is wrong, by the names of the fields.
    Q_PROPERTY(QVariantMap faults READ faults NOTIFY changed)
    /// The same for what concerns no field, or empty.
    Q_PROPERTY(QString failure READ failure NOTIFY changed)
    Q_PROPERTY(PageAction *sending MEMBER sending CONSTANT)

public:
    explicit AccountForm(QObject *parent = nullptr);

    const QVariantMap &typed() const { return m_typed; }
    const QVariantMap &faults() const { return m_faults; }
    const QString &failure() const { return m_failure; }

    PageAction *const sending = new PageAction(this, PageAction::ByPage);

    Q_INVOKABLE void type(const QString &field, const QString &text);
    /// Shows no longer what was wrong.
    Q_INVOKABLE void forgetFailure();
    /// Sends it, unless something is wrong with it.
    Q_INVOKABLE virtual void submit() = 0;

signals:
    void changed();
    /// The field that the user should look at first.
    void refused(const QString &field);
    void succeeded();

protected:
    QString text(const QString &field) const { return m_typed.value(field).toString(); }
    QString trimmed(const QString &field) const { return text(field).trimmed(); }

    /// Takes what is wrong with each field, an empty text for nothing, and tells whether nothing is.
    bool isFine(const QList<std::pair<QString, QString>> &faults);
    /// Shows why the server refused, beside the field that it concerns.
    void showFailure(const QString &textKey);
    /// Ends what signs in, as AuthNotifier does.
    void endSignIn(bool isSignedIn);

private:
    QVariantMap m_typed;
    QVariantMap m_faults;
    QString m_failure;
};

/// What is wrong with what was typed, for isFine().
QString emailFault(const QString &email);
QString passwordFault(const QString &password);
QString repeatedPasswordFault(const QString &repeated, const QString &password);
