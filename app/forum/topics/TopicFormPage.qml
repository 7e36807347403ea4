import QtQuick
import Tessellane.Components
import Tessellane.Forum

// Where the user proposes a topic.
FormPage {
    id: page

    Ground.isBoard: true
    title: Texts.translate("topicCreateTitle")
    ground: BlockBoard { start: page.margin }
    sendLabel: Texts.translate(written.drafting.running ? "topicCreateAiGenerating" : "topicCreateSubmit")
    sendSymbol: "publish"
    canSend: !written.drafting.running
    staysOpen: true
    topBar: BlockTopBar {
        title: page.title
        onBack: page.goBack()

        ShadowIconButton {
            icon.name: "auto_awesome"
            enabled: !written.drafting.running && !written.sending.running
            text: Texts.translate("topicCreateAiDialogTitle")
            onClicked: Layers.open("Tessellane.Forum/TopicDraftDialog",
                                   {context: written.context(), hasDraft: written.hasDraft},
                                   idea => { if (idea) written.draft(idea.text, idea.feedback, idea.context) })
        }
    }
    form: TopicForm {
        id: written
        photos: PhotoList {}
        onSucceeded: topic => {
            if (!page.enabled) // the user has left already
                return
            if (topic.id > 0)
                Router.replace("topicDetail", {topicId: topic.id}, topic)
            else
                Router.back()
        }
    }

    AiGeneratingBanner { width: parent.width; visible: written.drafting.running }
    FormLine {
        name: "title"
        focus: true
        isRequired: true
        iconName: "title"
        label: Texts.translate("topicCreateFieldTitle")
        placeholderText: Texts.translate("topicCreateFieldTitleHint")
    }
    FormText {
        name: "intro"
        label: Texts.translate("topicCreateFieldIntro")
        placeholderText: Texts.translate("topicCreateFieldIntroHint")
        fewestLines: 4
        lengthLimit: 500
    }
    FormText {
        name: "description"
        label: Texts.translate("topicCreateFieldDescription")
        placeholderText: Texts.translate("topicCreateFieldDescriptionHint")
        fewestLines: 6
        lengthLimit: 1000
    }
    FormPhotos {
        title: Texts.translate("topicCreateFieldExampleImages")
        hint: Texts.translate("topicCreateExampleImagesHint")
    }
}
