#pragma once

#include "components/forms/Form.h"

/// When and where among the others a topic is recommended. It only asks for that: whoever opens it sends it.
class RecommendationForm : public Form {
    Q_OBJECT
    QML_ELEMENT

public:
    explicit RecommendationForm(QObject *parent = nullptr);

    /// Begins with a TopicRecommendation, or with a new one for anything else, and with what was written before.
    Q_INVOKABLE void open(const QVariant &entry, const QVariantMap &written);

protected:
    QCoro::Task<QVariant> send() override;

private:
    bool m_isNew = true;
};
