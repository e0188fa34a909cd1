export const gqlMe = `query {
  me {
    ID omnigateUID firstname lastname email
    pimUserSendbirdsByFkUser { data { sendbirdID } }
    userRoleRelations { data { ID role { ID label isStaff } } }
    birthdate gender homePhone mobilePhone imageKey imageKeyPresignedURL mobilePhoneCountryCode
    userAccessControls {
      data {
        fkSchool
        school { ID name postcode address }
        centre { ID label school { ID name } }
        class { ID label }
      }
    }
    childRelations {
      data {
        fkRelation
        child {
          ID firstname lastname race nationality dateOfBirth imageKey imageKeyPresignedURL birthCertificate
          childClasses {
            data { from to program { from to label } class { fkCentre fkLevel label } }
          }
          currentLevel { fkCentre fkLevel centre { ID label code payNowEmail pimCentre { ID } } }
          upcomingLevel { fkCentre fkLevel centre { label } }
          enrolmentDate
          enrolmentStatus { status label }
          currentClass { ID fkClass class { ID label centre { label } } }
          upcomingClass { ID class { ID label } }
        }
        type
        role { name }
      }
    }
    parent { ID firstname lastname mobilePhone email mobilePhoneCountryCode nricStatus identificationNo }
    registrationParent { registrations { data { state } } }
  }
}`;

export const gqlLogin = `query login($email: String!, $password: String!) {
  login(email: $email, password: $password)
}`;

export const gqlEPLogin = `query loginEP { loginEP }`;

export const gqlForgotPassword = `mutation ($email: String!) { forgetPassword(email: $email) }`;

export const gqlLoginByOmniGate = `query loginByOmniGate($omniGateIdToken: String!) {
  loginByOmniGate(omniGateIdToken: $omniGateIdToken)
}`;

export const gqlLinkUserWithOmniGate = `mutation linkUserWithOmniGate($email: String!, $omniGateIdToken: String!) {
  linkUserWithOmniGate(email: $email, omniGateIdToken: $omniGateIdToken)
}`;

export const gqlLinkUserWithOmniGateAndLogin = `query linkUserWithOmniGateAndLogin(
  $email: String!, $password: String!, $omniGateIdToken: String!
) {
  linkUserWithOmniGateAndLogin(email: $email, password: $password, omniGateIdToken: $omniGateIdToken)
}`;

const omnigateUserInfo = `{
  OmniGateAuthTokenClaimDto { UID Email CountryCode PhoneNumber }
  User { ID email mobilePhoneCountryCode mobilePhone }
  OmniGateCompareWithUser { IsDiffEmail IsDiffPhone }
}`;

export const gqlOmniGateOv2UserInfo = `query omnigateOv2UserInfo(
  $email: String!, $password: String!, $omniGateIdToken: String!
) {
  omnigateOv2UserInfo(email: $email, password: $password, omniGateIdToken: $omniGateIdToken) ${omnigateUserInfo}
}`;

export const gqlOmnigateUserInfoFromClaim = `query omnigateUserInfoFromClaim($omniGateIdToken: String!) {
  omnigateUserInfoFromClaim(omniGateIdToken: $omniGateIdToken) ${omnigateUserInfo}
}`;

export const gqlAddOrUpdateUserDevice = `mutation addOrUpdateUserDevice(
  $deviceID: String!, $version: String!, $platform: DevicePlatform!,
  $operatingSystem: DeviceOperatingSystem, $apnToken: NullString
) {
  addOrUpdateUserDevice(device: {
    deviceID: $deviceID, version: $version, platform: $platform,
    operatingSystem: $operatingSystem, apnToken: $apnToken
  })
}`;

export const gqlRemoveUserDevice = `mutation removeUserDevice($userId: Int!, $deviceId: String!) {
  removeUserDevice(userId: $userId, deviceId: $deviceId)
}`;

export const gqlChangePrimaryNumber = `mutation changePrimaryPhone($countryCode: String!, $phoneNumber: String!) {
  changePrimaryPhone(countryCode: $countryCode, phoneNumber: $phoneNumber)
}`;

export const gqlValidateOtp = `mutation validateOTP($userId: Int!, $otpReceived: String!) {
  validateOTP(userId: $userId, otpReceived: $otpReceived)
}`;

export const gqlResendOtp = `mutation sendOtp($userId: Int!) { sendOTP(userId: $userId) }`;

export const gqlChangePassword = `mutation changePassword($oldPassword: String!, $newPassword: String!) {
  changePassword(oldPassword: $oldPassword, newPassword: $newPassword)
}`;
