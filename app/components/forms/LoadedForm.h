#pragma once

#include "components/forms/Form.h"

/// A Form that first has to ask what is there already. Until then nothing can be written or sent.
class LoadedForm : public Form {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("each form is a class of its own")

    Q_PROPERTY(PageAction *loading MEMBER loading CONSTANT)
    Q_PROPERTY(bool isReady READ isReady NOTIFY opened)

public:
    using Form::Form;
    void componentComplete() override { open(); }

    PageAction *const loading = new PageAction(this, PageAction::ByPage);

    bool isReady() const override { return m_isReady; }
    /// Begins, also anew after a failure.
    Q_INVOKABLE void open();

signals:
    void opened();

protected:
    /// Fills in what was loaded, and leaves what the user has changed.
    using Beginning = std::function<void()>;
    /// Answers nothing when there is nothing to fill in. Another user may come meanwhile, so it changes nothing itself.
    [[nodiscard]] virtual QCoro::Task<Beginning> load() = 0;
    void startOver() override;
    void goOnWithAccount() override;

private:
    void askAnew();
    [[nodiscard]] QCoro::Task<> loadAnew(int attempt);

    int m_attempt = 0;
    bool m_isReady = false;
};
