#pragma once

#include "components/forms/Form.h"
#include "console/changes/ValueChange.h"

/// A Form for what holds for everybody, and what other operators may change at the same time. Before it sends anything,
/// it asks what the server has now: a value that nobody has touched here follows that, and the user sees each other
/// one, from what to what, and whether somebody else has changed it, too.
///
///     class VersionForm : public ServiceForm {
///         …
///         QCoro::Task<> catchUp() override { begin(co_await fetchNow(m_id)); }
///         QString question() const override { return "Tessellane.Console/VersionQuestion"; }
///         QCoro::Task<> save() override { co_await shared<HttpClient>().putApi(single.of({m_id}), written()); }
///     };
class ServiceForm : public Form {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("each form is a class of its own")

public:
    using Form::Form;
    /// Whoever turns back at the question and takes back what he has changed loses nothing.
    QString loss() const override { return isChanged() ? Form::loss() : QString(); }

protected:
    /// Begins with what the server has now. When this fails, nothing is sent.
    [[nodiscard]] virtual QCoro::Task<> catchUp() = 0;
    /// Otherwise it asks only where somebody else has changed the same.
    virtual bool concernsEverybody() const { return true; }
    /// It began with nothing that somebody else could have changed meanwhile.
    virtual bool isNew() const { return false; }
    /// The view made from ChangeQuestion, and what it gets beside the `changes`.
    virtual QString question() const = 0;
    virtual QVariantMap questionValues() const { return {}; }
    [[nodiscard]] virtual QCoro::Task<> save() = 0;
    /// The record that is new, for a list that shows it at once.
    virtual QVariant made() const { return {}; }

    /// Answers what it has made, or else true, once the server has it all.
    QCoro::Task<QVariant> send() final;

private:
    /// What is to change since it was like this.
    QList<ValueChange> changesSince(const QJsonObject &opened) const;
    [[nodiscard]] QCoro::Task<bool> ask(QList<ValueChange> changes);
    /// After a lost answer. Tells whether the server has done it.
    [[nodiscard]] QCoro::Task<bool> hasArrived();
};
