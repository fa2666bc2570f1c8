import type { Values } from '../base/values';
import type { ApplicationDocument } from './applicationDocument';
import type { Id } from './common';

/** One person's sections, as forms know them: what a section holds is said by its fields. */
export interface InsurancePerson {
  basicDetails?: Values;
  familyDetails?: Values;
  addressMaster?: { permanent?: Values; current?: Values };
  occupationDetailsMaster?: Values;
  existingPolicyData?: Values;
  documentDetails?: Partial<ApplicationDocument>[];
  /** Who looks after a proposer's lead. */
  managerName?: string;
}

/** An insurer that may take an application. */
export interface OfferedInsurer {
  id?: Id;
  name?: string;
  /** "online" where the insurer takes the application by itself. */
  status?: string;
  recommended?: boolean;
}

/** What one insurer makes of an application. */
export interface InsurancePolicy {
  policyId?: Id;
  applicationId?: Id;
  policyNumber?: string;
  insurerId?: Id;
  planName?: string;
  /** The member of central operations who works on the policy. */
  copsExecId?: Id;
  verificationByMobOrEmail?: string;
  verifiedOn?: string;
  sumAssured?: number | string;
  /** See `InsuranceLeadStatusIds`. */
  statusId?: Id;
  issueDate?: string;
  expiryDate?: string;
  renewalDate?: string;
  insurerApplicationNo?: string;
  paymentReceipt?: unknown;
  paymentVideo?: unknown;
  policyBondReceivedDate?: string;
  /** In years. */
  policyTerm?: number | string;
  /** In years. */
  premiumPaymentTerm?: number | string;
  premiumFrequency?: string;
  premiumAmount?: number | string;
  closeReason?: string;
  plvcRejectedReason?: string;
  remarks?: string;
  postponementDate?: string;
  welcomeCallDate?: string;
  welcomeCallRemarks?: string;
}

export interface InsuranceApplication {
  applicationMaster: {
    applicationId: Id;
    /** See `InsurancePurposeIds`. */
    insuranceTypeId?: Id;
    managerId?: Id;
    loanApplicationNumber?: string;
    /** The life assured, as the proposer knows him: "self" where they are one. */
    policyProposedFor?: string;
    /** The partner whose lead it is. */
    ifaId?: Id;
    proposerProfileId?: Id;
    assuredProfileId?: Id;
    /** See `InsuranceLeadStatusIds`. */
    statusId?: Id;
    /** "true" for a lead that came by a partner's link. */
    utm?: string;
  };
  proposer?: InsurancePerson;
  /** The life assured, where it is somebody else. */
  assured?: InsurancePerson;
  policyMaster?: InsurancePolicy[];
}
