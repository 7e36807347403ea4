import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.Account

// Shows the user what others see of him, and lets him change it.
Page {
    id: page

    readonly property var user: Auth.state.user
    readonly property var genders: [
        {value: "unknown", icon: "question_mark", label: Texts.translate("profileGenderUnknown")},
        {value: "male", icon: "male", label: Texts.translate("profileGenderMale")},
        {value: "female", icon: "female", label: Texts.translate("profileGenderFemale")}
    ]

    // A large photo takes a while to read, and longer to send.
    function isBusyWith(picture: string): bool {
        return editor.picking.subjects.includes(picture) || editor.saving.subjects.includes(picture)
    }

    function editText(dialog: var) {
        Layers.open("Tessellane.Account/ProfileTextDialog", dialog, isNew => { if (isNew) editor.learnLimits() })
    }

    function chooseGender() {
        const picker = {
            parent: page,
            title: Texts.translate("profileEditGender"),
            options: genders,
            current: user?.gender
        }
        Layers.open("Tessellane.Components/OptionPickerDialog", picker,
                    gender => { if (gender) editor.saveGender(gender) })
    }

    function cropPicture(field: string, file: var) {
        const ofAvatar = field === "avatar"
        const crop = {
            imageBytes: file,
            title: Texts.translate(ofAvatar ? "profileAvatarCropTitle" : "profileChangeBgImage")
        }
        const question = {
            parent: page,
            title: Texts.translate(ofAvatar ? "profileChangeAvatar" : "profileChangeBgImage"),
            message: Texts.translate(ofAvatar ? "profileChangeAvatarConfirm" : "profileChangeBgImageConfirm"),
            confirmLabel: Texts.translate("profileSave")
        }
        Router.pushView("Tessellane.Account/ImageCropPage", crop, picture => {
            if (picture)
                Layers.confirm(question, () => editor.savePicture(field, picture))
        })
    }

    title: Texts.translate("profileTitle")
    actions: IconButton {
        icon.name: "block"
        text: Texts.translate("blockedListTitle")
        onClicked: Router.push("blockedList")
    }

    component Rows: Card {
        default property alias rows: column.data

        width: parent.width
        height: column.height + 12

        Column {
            id: column
            x: 6
            y: 6
            width: parent.width - 2 * x
        }
    }

    ProfileEditor {
        id: editor
        onPicturePicked: (field, file) => { if (page.enabled) page.cropPicture(field, file) }
    }
    EmailChange { id: emailChange }
    SignOut { id: signOut }

    ColumnPane {
        Pressable {
            anchors.horizontalCenter: parent.horizontalCenter
            focusRadius: 51
            text: Texts.translate("profileChangeAvatar")
            enabled: !editor.uploading
            onClicked: editor.pickPicture("avatar")

            contentItem: Item {
                implicitWidth: 96
                implicitHeight: 96

                UserAvatar {
                    anchors.fill: parent
                    user: page.user
                }
                UploadVeil {
                    radius: 48
                    shown: page.isBusyWith("avatar")
                }
                Surface {
                    anchors { right: parent.right; bottom: parent.bottom }
                    width: 30
                    height: 30
                    radius: 15
                    color: AppColors.accent
                    borderWidth: 2
                    borderColor: AppColors.pageBackground

                    Icon {
                        anchors.centerIn: parent
                        name: "photo_camera"
                        size: 16
                        color: AppColors.textOnAccent
                    }
                }
            }
        }
        Column {
            width: parent.width
            visible: "avatar" in editor.faults

            Label {
                width: parent.width
                text: editor.faults.avatar ? Texts.translate(editor.faults.avatar) : ""
                size: 12
                color: AppColors.danger
                horizontalAlignment: Text.AlignHCenter
                wrapMode: Text.Wrap
            }
            SendAgainButton {
                anchors.horizontalCenter: parent.horizontalCenter
                editor: editor
                field: "avatar"
            }
        }
        Rows {
            ProfileRow {
                icon.name: "wallpaper"
                text: Texts.translate("profileBgImage")
                value: Texts.translate("profileBgImageHint")
                valueLabel { size: 13; color: AppColors.textSecondary; font.weight: 400 }
                fault: editor.faults.bgImage ?? ""
                enabled: !editor.uploading
                onClicked: if (editor.mayChange("bgImage")) editor.pickPicture("bgImage")

                trailing: Surface {
                    width: 80
                    height: 80
                    radius: 14
                    color: AppColors.panelBackground
                    borderWidth: 1
                    borderColor: AppColors.border

                    Icon {
                        anchors.centerIn: parent
                        name: "add_photo_alternate"
                        size: 26
                        color: AppColors.textSecondary
                    }
                    Loader {
                        anchors { fill: parent; margins: 1 }
                        active: Boolean(page.user?.bgImage)
                        sourceComponent: NetworkImageView {
                            address: page.user?.bgImage ?? ""
                            fit: PictureView.Cover
                            radius: 13
                        }
                    }
                    UploadVeil {
                        radius: 14
                        shown: page.isBusyWith("bgImage")
                    }
                }
            }
            SendAgainButton {
                x: 35
                editor: editor
                field: "bgImage"
            }
        }
        FormSectionTitle { text: Texts.translate("profileNickname") }
        Rows {
            ProfileRow {
                icon.name: "badge"
                text: Texts.translate("profileNickname")
                value: page.user?.nickname ?? ""
                fault: editor.faults.nickname ?? ""
                onClicked: {
                    if (editor.mayChange("nickname"))
                        page.editText({
                            field: "nickname",
                            title: Texts.translate("profileEditNickname"),
                            hint: Texts.translate("authNicknameHint"),
                            lengthLimit: 20
                        })
                }
            }
            ProfileRow {
                icon.name: "military_tech"
                text: Texts.translate("profileUserTitle")
                value: Auth.state.currentTitle?.titleName || Texts.translate("profileUserTitleNotSet")
                onClicked: Router.push("profileTitle")
            }
            ProfileRow {
                icon.name: "edit_note"
                text: Texts.translate("profileSignature")
                value: page.user?.signature ?? ""
                onClicked: page.editText({
                    field: "signature",
                    title: Texts.translate("profileEditSignature"),
                    hint: Texts.translate("profileSignatureHint"),
                    lengthLimit: 100,
                    severalLines: true
                })
            }
            ProfileRow {
                icon.name: "wc"
                text: Texts.translate("profileGender")
                value: page.genders.find(gender => gender.value === (page.user?.gender ?? "unknown")).label
                fault: editor.faults.gender ?? ""
                loading: editor.saving.subjects.includes("gender")
                onClicked: if (editor.mayChange("gender")) page.chooseGender()
            }
            ProfileRow {
                icon.name: "mail"
                text: Texts.translate("profileEmail")
                value: page.user?.email || Texts.translate("profileEmailNotBound")
                onClicked: Layers.open("Tessellane.Account/EmailDialog", {
                    form: emailChange,
                    title: Texts.translate(page.user?.email ? "profileChangeEmail" : "profileBindEmail")
                })
            }
        }
        FormSectionTitle { text: Texts.translate("profileLogout"); isGrave: true }
        OutlinedButton {
            width: parent.width
            implicitHeight: 48
            icon.name: "logout"
            text: Texts.translate("profileLogout")
            onClicked: signOut.ask()
        }
        TonalButton {
            width: parent.width
            implicitHeight: 48
            color: AppColors.danger
            fillColor: AppColors.tint(color)
            icon.name: "person_off"
            text: Texts.translate("deleteAccountTitle")
            onClicked: Router.push("profileDeactivate")
        }
    }
}
