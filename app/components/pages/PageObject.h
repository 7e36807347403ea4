#pragma once

#include "components/pages/PageAction.h"
#include "core/sharing/UsesSharedObjects.h"

/// What a page or another view makes for itself in QML: its state, and what it does for the user.
///
///     class BlockedPeople : public PageObject {
///         Q_OBJECT
///         QML_ELEMENT
///         Q_PROPERTY(PageAction *unblocking MEMBER unblocking CONSTANT)
///     public:
///         PageAction *const unblocking = new PageAction(this);
///         Q_INVOKABLE void unblock(const QString &id)
///         {
///             unblocking->run([&] { return shared<HttpClient>().deleteApi(block.of({id})); },
///                             [this] { emit changed(); });
///         }
///
/// `BlockedPeople { id: people }` with `FilledButton { loading: people.unblocking.running }` shows it.
class PageObject : public QObject, public UsesSharedObjects {
    Q_OBJECT
    Q_INTERFACES(QQmlParserStatus)
    QML_ANONYMOUS

public:
    using QObject::QObject;

protected:
    /// Shows a text for a moment; see Layers::showToast for the options.
    void tell(const QString &textKey, const QVariantMap &parameters = {}, const QVariantMap &options = {}) const;
    /// Makes its page ask before it closes with something unsaved. The function returns the key of the text that tells
    /// what would be lost, or nothing.
    void askBeforeLosing(const std::function<QString()> &lossKey);

private:
    [[nodiscard]] QCoro::Task<bool> mayLose(QString lossKey) const;
};
